/*
 * Draws a smooth curve chart in gray_700; the colour is set here and the size is left to props.
 */
import {__iconData as chartSpline} from 'lucide-react-native/icons/chart-spline';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const InsightsNavBaricon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartSpline} color={baseColors.gray_700} />
  </Drawing>
);
