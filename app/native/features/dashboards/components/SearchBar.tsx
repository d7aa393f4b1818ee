import {useNavigation} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {SearchMagnifier} from '#/components/icons/SearchMagnifier';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight460, TypographyColors} from '#/components/primary/vantile/typography';

type Props = {
  placeholder?: string;
  hasBorder?: boolean;
  iconColor?: string;
  textColor?: string;
  backgroundColor?: string;
};

/** Looks like a search field and opens the search. */
export function SearchBar({
  placeholder = 'Search mutual funds',
  hasBorder = false,
  iconColor,
  textColor = TypographyColors.low_contrast,
  backgroundColor = baseColors.white,
}: Props) {
  const navigation = useNavigation();
  return (
    <KvPressable
      role="button"
      testID="button-search-fund"
      style={[styles.bar, {backgroundColor}, hasBorder && atomicStyles.borderGray]}
      onPress={() => navigation.navigate('search_features')}
    >
      <SearchMagnifier fill={iconColor} />
      <KvSize16Weight460 color={textColor}>{placeholder}</KvSize16Weight460>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 13,
  },
});
