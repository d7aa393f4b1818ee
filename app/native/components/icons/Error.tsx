import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

const ErrorMark = ({width = 16, height = 16, fill = baseColors.gray_700}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline
      d="M8 1.7a6.3 6.3 0 1 1 0 12.6a6.3 6.3 0 0 1 0-12.6zM8 4.9v3.5M8 11h.01"
      color={fill}
      stroke={1.4}
    />
  </Drawing>
);

// Exported under the set's name. In here that name would hide the language's own `Error`.
export {ErrorMark as Error};
