/*
 * A lightning bolt inside a shield, both gray. The bolt is shrunk to 10.5 and gets a heavier 2.8
 * stroke to stay legible.
 */
import {__iconData as shield} from 'lucide-react-native/icons/shield';
import {__iconData as zap} from 'lucide-react-native/icons/zap';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShieldZap = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={shield} color={baseColors.gray_700} />
    <Glyph icon={zap} color={baseColors.gray_700} stroke={2.8} y={11.8} size={10.5} />
  </Drawing>
);
