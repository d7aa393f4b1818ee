import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Outline} from './Drawing';

export const WealthTabIcon = ({isFocused = false}: {isFocused?: boolean}) => (
  <Drawing width={21} height={20} viewBox="0 0 21 20">
    {isFocused ? (
      <Outline
        d="M7.6 1.8h5.8l-1.5 3.5h-2.8zM9.1 5.3h2.8c3.5 2 5.7 5.3 5.7 8.4 0 2.9-1.9 4.5-4.7 4.5H8.1c-2.8 0-4.7-1.6-4.7-4.5 0-3.1 2.2-6.4 5.7-8.4zM7.1 13.4c2 2 4.8 2 6.8 0a.75.75 0 0 0-1.06-1.06c-1.4 1.4-3.28 1.4-4.68 0A.75.75 0 0 0 7.1 13.4z"
        fill={baseColors.orange_600}
      />
    ) : (
      <Outline
        d="M7.6 1.8h5.8l-1.5 3.5h-2.8zM9.1 5.3h2.8c3.5 2 5.7 5.3 5.7 8.4 0 2.9-1.9 4.5-4.7 4.5H8.1c-2.8 0-4.7-1.6-4.7-4.5 0-3.1 2.2-6.4 5.7-8.4zM7.6 12.8c1.7 1.7 4.1 1.7 5.8 0"
        color={baseColors.gray_600}
        stroke={1.5}
      />
    )}
  </Drawing>
);
