import {__iconData as searchCheck} from 'lucide-react-native/icons/search-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const WhyIsRecommended = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={searchCheck} color={baseColors.gray_700} />
  </Drawing>
);
