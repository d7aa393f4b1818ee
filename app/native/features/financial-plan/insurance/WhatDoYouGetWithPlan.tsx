import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight460,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';
import {financialPlanStyles} from '../styles';

const BENEFITS = [
  {picture: imageAssets.hospitalBedCapping, text: 'No capping on room rent or ICU limits'},
  {picture: imageAssets.ruppeeGraph, text: 'Premiums lower than the market'},
  {picture: imageAssets.calendarTimer, text: 'Waiting period as low as *30 days'},
  {picture: imageAssets.taxShield, text: 'Enjoy rebates under section 80D'},
];

export function WhatDoYouGetWithPlan() {
  const width = Math.floor(useColumnSize().width / 2) - 16;
  return (
    <View style={[a.mt40, a.gap16]}>
      <View accessible role="heading" style={a.px8}>
        <KvSize20Weight600 isParagraph>What you get with this plan</KvSize20Weight600>
      </View>
      <View style={[a.flexRow, a.flexWrap, a.justifyContentSpaceBetween, {rowGap: 8}]}>
        {BENEFITS.map(({picture, text}) => (
          <View key={text} style={[a.bgWhite, a.cardContainer, a.alignItemsCenter, a.gap12, {width}]}>
            <Image source={picture} resizeMode="contain" style={financialPlanStyles.spot} />
            <KvSize15Weight520 isParagraph textAlign="center">
              {text}
            </KvSize15Weight520>
          </View>
        ))}
      </View>
      <View style={a.px8}>
        <KvSize14Weight460 isParagraph color={TypographyColors.weak}>
          {'* For non pre-existing & specific illness'}
        </KvSize14Weight460>
      </View>
    </View>
  );
}
