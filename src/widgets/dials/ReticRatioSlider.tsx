import { GeneralSlider } from './GeneralSlider';

interface ReticRatioSliderProps {
  /** Percent, from -100 to 100. */
  value: number | string;
  step: number;
  /** A sent value waits for its confirmation. */
  loading?: boolean;
  setValueFn: (percent: number) => void;
}

/** By how much an irrigation station's run time is lengthened or shortened. */
export function ReticRatioSlider({ value, step, loading, setValueFn }: ReticRatioSliderProps) {
  return (
    <GeneralSlider
      title="Adjust Station"
      subtitle="Run Time"
      value={value}
      minv={-100}
      maxv={100}
      step={step}
      loading={loading}
      sign={(percent) => (percent > 0 ? '+' : '')}
      unit="%"
      setValueFn={(percent) => setValueFn(Number(percent))}
    />
  );
}
