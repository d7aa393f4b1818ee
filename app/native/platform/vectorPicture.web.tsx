import {Image} from 'react-native';

/** Drawn as an image, in which no script can run. */
export const VectorPicture = ({uri, size, height = size}: {uri: string; size: number; height?: number}) => (
  <Image source={{uri}} style={{width: size, height}} />
);
