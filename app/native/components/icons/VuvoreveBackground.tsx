import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const VuvoreveBackground = (props: IconProps) => (
  <Drawing width={180} height={180} {...props}>
    <Outline
      d="M3.72 0h3.36a1.32 1.32 0 0 1 1.32 1.32v21.36a1.32 1.32 0 0 1-1.32 1.32h-3.36a1.32 1.32 0 0 1-1.32-1.32v-21.36a1.32 1.32 0 0 1 1.32-1.32zM10.2 11.4v-4.33a7.07 7.07 0 0 1 7.07-7.07h4.33v4.33a7.07 7.07 0 0 1-7.07 7.07zM10.2 12.6v4.33a7.07 7.07 0 0 0 7.07 7.07h4.33v-4.33a7.07 7.07 0 0 0-7.07-7.07z"
      fill={baseColors.lightPink}
    />
  </Drawing>
);
