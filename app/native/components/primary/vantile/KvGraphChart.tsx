import type {ReactNode} from 'react';

type Props<Point> = {
  chartData?: readonly Point[];
  /** Of the main line; also picks the gradient under it. */
  graphColor?: string;
  /** The fields with the time, the value and, for a band, the lower value. */
  xaxis_data: keyof Point & string;
  yaxis_data: keyof Point & string;
  y0axis_data?: keyof Point & string;
  showAxis?: boolean;
  /** The text beside the cursor, in lines. */
  labelFormatter?: (point: {datum: Point}) => string;
  /** Room after the last value. */
  domainPadding?: number;
  gradientStartColor?: string;
  gradientEndColor?: string;
  height?: number;
  selectedRange?: string;
};

export function KvGraphChart<Point extends object>(_props: Props<Point>): ReactNode {
  return null;
}
