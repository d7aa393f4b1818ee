import {Drawing, Outline} from './Drawing';

export const WithdrawIcon = ({
  width = 24,
  height = 24,
  fill = 'none',
  stroke = '#63605F',
  strokeWidth = 1.6,
}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M7 15H5.5A2.5 2.5 0 0 1 3 12.5V6.5A2.5 2.5 0 0 1 5.5 4h13A2.5 2.5 0 0 1 21 6.5v6a2.5 2.5 0 0 1-2.5 2.5H17"
      color={stroke}
      fill={fill}
      stroke={strokeWidth}
    />
    <Outline d="M12 9.5V20.5M8.5 17l3.5 3.5 3.5-3.5" color={stroke} fill={fill} stroke={strokeWidth} />
  </Drawing>
);
