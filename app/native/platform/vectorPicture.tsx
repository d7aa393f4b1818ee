import {SvgUri} from 'react-native-svg';

/** A drawing (SVG) that lies at an address; nothing when it can't be had. */
export const VectorPicture = ({uri, size}: {uri: string; size: number}) => (
  <SvgUri uri={uri} width={size} height={size} onError={() => undefined} />
);
