import { GeneralSlider } from './GeneralSlider';

interface ReticRatioSliderProps {
  /** Percent, from -100 to 100. */
  value: number | string;
  step: number;
  setValueFn: (percent: number) => void;
}

/** By how much an irrigation station's run time is lengthened or shortened. */
export function ReticRatioSlider({ value, step, setValueFn }: ReticRatioSliderProps) {
  return (
    <GeneralSlider
      title="Adjust Station"
      subtitle="Run Time"
      value={value}
      minv={-100}
      maxv={100}
      step={step}
      sign={(percent) => (percent > 0 ? '+' : '')}
      unit="%"
      setValueFn={(percent) => setValueFn(Number(percent))}
    />
  );
}
