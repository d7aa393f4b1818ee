import type {ReactNode} from 'react';

type FontSize = {fontSize?: number};

export type RulerPickerProps = {
  min: number;
  max: number;
  step?: number;
  /** Lies under the line at first, and again when the number of ticks changes. */
  initialValue?: number;
  fractionDigits?: number;
  height?: number;
  indicatorHeight?: number;
  decelerationRate?: 'normal' | 'fast' | number;
  /** Stands before the value above the line. */
  prefix?: string;
  valueTextStyle?: FontSize;
  prefixTextStyle?: FontSize;
  hideIndicatorValue?: boolean;
  onValueChange?: (value: string) => void;
  /** The ruler moves there whenever this changes. */
  valueToBeScrolled?: number;
  /** Reported in place of `max`. */
  totalPortfolioValue?: number;
  testId?: string;
};

export function RulerPicker(_props: RulerPickerProps): ReactNode {
  return null;
}
