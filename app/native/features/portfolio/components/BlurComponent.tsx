/*
 * Picks one of three blurred pictures: `isPercentage` wins over `viewBlur`, and without either it
 * is the one for wealth.
 */
import {Image} from 'react-native';
import {imageAssets} from '#/components/imageAssets';

type Props = {isPercentage?: boolean; viewBlur?: boolean};

/** Stands in for a figure that is hidden. */
export const BlurComponent = ({isPercentage = false, viewBlur = false}: Props) => (
  <Image
    source={imageAssets[isPercentage ? 'percentageBlur' : viewBlur ? 'viewBlur' : 'wealthBlur']}
    resizeMode="contain"
    style={{height: 16, top: -2}}
  />
);
