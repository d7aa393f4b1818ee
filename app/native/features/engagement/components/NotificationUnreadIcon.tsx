import {Drawing, type IconProps, Outline} from '#/components/icons/Drawing';
import {baseColors} from '#/components/primary/vantile/baseColors';

/** The bell with a ring at its shoulder. */
export const NotificationUnreadIcon = ({width = 20, height = 20, fill = baseColors.white}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline
      d="M14.5 10.1c.2 2.1.7 3.3 1.7 4.2H3.8c1.2-1 1.7-2.3 1.7-5A4.5 4.5 0 0 1 10 4.8M8.2 17a2.1 2.1 0 0 0 3.6 0M18.5 4.5a3 3 0 1 1-6 0a3 3 0 0 1 6 0"
      color={fill}
      stroke={1.5}
    />
  </Drawing>
);
