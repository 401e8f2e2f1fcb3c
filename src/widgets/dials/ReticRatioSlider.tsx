import { GeneralSlider } from './GeneralSlider';

interface ReticRatioSliderProps {
  /** Percent, from -100 to 100. */
  value: number | string;
  step: number;
  /** A sent value waits for its confirmation. */
  loading?: boolean;
  setValue: (percent: number) => void;
}

/** By how much an irrigation station's run time is lengthened or shortened. */
export function ReticRatioSlider({ value, step, loading, setValue }: ReticRatioSliderProps) {
  return (
    <GeneralSlider
      title="Adjust Station"
      subtitle="Run Time"
      value={value}
      min={-100}
      max={100}
      step={step}
      loading={loading}
      sign={(percent) => (percent > 0 ? '+' : '')}
      unit="%"
      setValue={(percent) => setValue(Number(percent))}
    />
  );
}
