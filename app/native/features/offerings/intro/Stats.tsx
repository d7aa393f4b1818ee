import {Image, type ImageSourcePropType, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Section, whiteCard} from './Section';

type Figures = {header: string; datapoints: {image: ImageSourcePropType; label: string; sublabel: string}[]};

const CUSTOMERS: Figures = {
  header: "Don't just take our word for it.",
  datapoints: [
    {image: imageAssets.aum, label: '10,000+', sublabel: 'Millionaires'},
    {image: imageAssets.families, label: '75,000+', sublabel: 'Families'},
    {image: imageAssets.cities, label: '2,500+', sublabel: 'Cities'},
  ],
};

export const Stats = ({data = CUSTOMERS}: {data?: Figures}) => (
  <Section heading={data.header}>
    <View style={[whiteCard, a.flexRow, a.justifyContentSpaceBetween]}>
      {data.datapoints.map(({image, label, sublabel}) => (
        <View key={sublabel} style={[a.alignItemsCenter, a.flexShrinkOne, a.gap8, {width: 110}]}>
          <Image source={image} resizeMode="contain" style={{width: 65, height: 65}} />
          <KvSize18Weight600 textAlign="center">{label}</KvSize18Weight600>
          <KvSize14Weight440 textAlign="center" color={TypographyColors.weak}>
            {sublabel}
          </KvSize14Weight440>
        </View>
      ))}
    </View>
  </Section>
);
