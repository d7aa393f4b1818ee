import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {TagsGroup} from '#/components/primary/vantile/choices/TagsGroup';
import {KvSize20Weight500, TypographyColors} from '#/components/primary/vantile/typography';

const countries = [
  'India',
  'China',
  'Canada',
  'United States',
  'France',
  'Japan',
  'Albania',
  'Algeria',
  'Argentina',
];
const options = countries.map(country => ({key: country, label: country}));

export function TagGroupDemo() {
  const [country, setCountry] = useState('');
  const tags = {
    tagsData: countries,
    radioOptionList: options,
    noOfTagsToBeDisplayed: 5,
    tagTitle: 'Country of Birth',
    title: 'Select a Country',
    selectedTag: country,
    onPress: setCountry,
  };
  return (
    <View>
      <View style={atomicStyles.mb20}>
        <KvSize20Weight500 color={TypographyColors.bold}>Without Search</KvSize20Weight500>
        <TagsGroup {...tags} />
      </View>
      <KvSize20Weight500 color={TypographyColors.bold}>With Search</KvSize20Weight500>
      <TagsGroup {...tags} isSearchBoxEnable searchLabel="Search by country" />
    </View>
  );
}
