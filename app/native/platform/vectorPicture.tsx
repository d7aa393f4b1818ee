import {SvgUri} from 'react-native-svg';

/** A drawing (SVG) that lies at an address; nothing when it can't be had. */
type Props = {uri: string; size: number | `${number}%`; height?: number};

export const VectorPicture = ({uri, size, height}: Props) => (
  <SvgUri uri={uri} width={size} height={height ?? size} onError={() => undefined} />
);
