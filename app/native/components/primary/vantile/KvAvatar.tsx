import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {User} from '#/components/icons/User';
import {getTwoLetterName} from '#/domain/members';
import {atomicStyles} from './atomicStyles';
import {baseColors} from './baseColors';
import {getImageSource} from './helpers';
import {KvSize20Weight500, KvSize40Weight440} from './typography';

export const AvatarSizes = {
  size_10: 10,
  size_12: 12,
  size_16: 16,
  size_20: 20,
  size_24: 24,
  size_28: 28,
  size_32: 32,
  size_40: 40,
  size_44: 44,
  size_50: 50,
  size_56: 56,
  size_100: 100,
};

const SHAPE_ROUND = 'round';

/** The icon's size for each size of an avatar. */
const iconSizes = new Map([
  [16, 10],
  [20, 10],
  [24, 12],
  [28, 12],
  [32, 16],
  [40, 16],
  [44, 20],
  [56, 50],
  [100, 50],
]);
export const _supportedSizes = [...iconSizes.keys()];

type Props = {
  imageSrc?: ImageSourcePropType | string | null;
  /** Its initials show when there is no picture. */
  displayName?: string;
  size?: number;
  shape?: string;
  testID?: string;
  imageOpacity?: number;
};

/** A person: the picture, the initials, or an icon. */
export function KvAvatar({
  imageSrc,
  displayName,
  size = AvatarSizes.size_32,
  shape = SHAPE_ROUND,
  testID,
  imageOpacity = 1,
}: Props) {
  const iconSize = iconSizes.get(size);
  if (!iconSize) throw new Error(`Size must lie in this series: ${_supportedSizes.join(', ')}`);
  const borderRadius = shape === SHAPE_ROUND ? AvatarSizes.size_100 : AvatarSizes.size_10;
  const place = {width: size, height: size, borderRadius};
  const source = imageSrc && getImageSource(imageSrc);
  if (source)
    return (
      <View testID={testID}>
        <Image source={source as ImageSourcePropType} style={[place, {opacity: imageOpacity}]} />
      </View>
    );

  const Initials = size === AvatarSizes.size_100 ? KvSize40Weight440 : KvSize20Weight500;
  return (
    <View testID={testID}>
      <View style={[styles.avatarContainer, place]}>
        {displayName ? (
          <Initials isParagraph={size === AvatarSizes.size_100}>{getTwoLetterName(displayName)}</Initials>
        ) : (
          <User width={iconSize} height={iconSize} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  avatarContainer: {
    ...atomicStyles.alignItemsCenter,
    ...atomicStyles.justifyContentCenter,
    backgroundColor: baseColors.gray_100,
  },
});
