import {SvgUri} from 'react-native-svg';

/** A drawing (SVG) that lies at an address; nothing when it can't be had. */
export const VectorPicture = ({uri, size, height = size}: {uri: string; size: number; height?: number}) => (
  <SvgUri uri={uri} width={size} height={height} onError={() => undefined} />
);
