import {Image} from 'react-native';

/** Drawn as an image, in which no script can run. */
type Props = {uri: string; size: number | `${number}%`; height?: number};

export const VectorPicture = ({uri, size, height}: Props) => (
  <Image source={{uri}} resizeMode="contain" style={{width: size, height: height ?? size}} />
);
