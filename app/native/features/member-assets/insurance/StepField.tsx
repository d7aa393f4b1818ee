import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';

type Props = {
  label: string;
  value: string;
  onChange: (value: string) => void;
  max: number;
  marks?: number[];
  suffix?: string;
  testID: string;
};

/** A whole number from 0 on, held as text. An empty one becomes "0" as the slider appears. */
export const StepField = ({value, onChange, max, marks, ...slider}: Props) => (
  <KvStepSlider
    {...slider}
    minimumValue={0}
    maximumValue={max}
    step={1}
    trackMarks={marks?.filter(mark => mark <= max)}
    sliderValue={Number(value)}
    setSliderValue={next => onChange(String(sliderNumber(next)))}
  />
);
