import {RulerPicker, type RulerPickerProps} from './RulerPicker';

type Props = Omit<RulerPickerProps, 'width' | 'unit'>;

/** An amount picked by sliding a ruler under a line. */
export const KvRulerPicker = ({hideIndicatorValue = true, ...props}: Props) => (
  <RulerPicker hideIndicatorValue={hideIndicatorValue} {...props} />
);
