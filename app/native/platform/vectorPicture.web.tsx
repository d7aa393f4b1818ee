import {Image} from 'react-native';

/** Drawn as an image, in which no script can run. */
export const VectorPicture = ({uri, size}: {uri: string; size: number}) => (
  <Image source={{uri}} style={{width: size, height: size}} />
);
