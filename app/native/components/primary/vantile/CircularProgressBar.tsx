import type {ReactNode} from 'react';

export type CircularProgressBarProps = {
  /** Percentages. */
  currentValue: number;
  requiredValue?: number;
  radius: number;
  strokeWidth: number;
  /** How long the arcs wait before they grow, in milliseconds. */
  delay?: number;
  currentValueActiveColor?: string;
  requiredValueActiveColor?: string;
  inActiveStrokeColor?: string;
  progressBarIcon?: ReactNode;
  textPrefixIcon?: ReactNode;
  title?: string;
  subTitle?: string;
  targetText?: string;
  statusText?: string;
};

export function CircularProgressBar(_props: CircularProgressBarProps): ReactNode {
  return null;
}
