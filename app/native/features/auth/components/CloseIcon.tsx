import {Drawing, type IconProps, Outline} from '#/components/icons/Drawing';
import {baseColors} from '#/components/primary/vantile/baseColors';

export const CloseIcon = ({fill = baseColors.white, width = 16, height = 16}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline
      d="M2.4 1 8 6.6 13.6 1 15 2.4 9.4 8 15 13.6 13.6 15 8 9.4 2.4 15 1 13.6 6.6 8 1 2.4z"
      fill={fill}
    />
  </Drawing>
);
