import type {ReactNode} from 'react';

export type Slice = {title: string; value: number};

type Props = {
  graphicData: readonly Slice[];
  graphicColor: readonly string[];
  innerRadius?: number;
  radius?: number;
  width?: number;
  height?: number;
  /** Degrees. */
  startAngle?: number;
  endAngle?: number;
  padAngle?: number;
  hideAnimation?: boolean;
  hideLabels?: boolean;
  /** With a text in the middle the slices have no other labels than these. */
  labels?: readonly string[] | ((slice: {datum: Slice; index: number}) => string);
  textInsideCircleEnabled?: boolean;
  text?: ReactNode | (() => ReactNode);
};

export function KvDoughnutChart(_props: Props): ReactNode {
  return null;
}
