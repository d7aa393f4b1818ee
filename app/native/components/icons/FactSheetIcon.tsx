/*
 * Draws a document with a column chart in gray_600, passing the caller's props to Drawing without
 * size defaults.
 */
import {__iconData as fileChartColumn} from 'lucide-react-native/icons/file-chart-column';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const FactSheetIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={fileChartColumn} color={baseColors.gray_600} />
  </Drawing>
);
