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

/** A slider for whole numbers from 0, stored as text. It changes an empty text to "0" as soon as it is shown. */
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
