import {Drawing, Outline} from '#/components/icons/Drawing';

const DISC = 'M8 1a7 7 0 1 0 0 14A7 7 0 0 0 8 1Z';
const CROSS = 'M5 6l1-1 2 2 2-2 1 1-2 2 2 2-1 1-2-2-2 2-1-1 2-2Z';

type Props = {fillColor: string; width?: number; height?: number};

export const BlackCrossIcon = ({fillColor, width = 16, height = 16}: Props) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d={DISC + CROSS} fill={fillColor} />
  </Drawing>
);
