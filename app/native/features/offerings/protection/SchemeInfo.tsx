import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize12Weight400,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const SchemeInfo = ({
  schemeInfoData,
}: {
  schemeInfoData: readonly {title: string; description: string}[];
}) => (
  <View style={[a.flexRow, a.gap6, a.mt16]}>
    {schemeInfoData.map(({title, description}) => (
      <View
        key={title}
        style={[a.flexOne, a.alignItemsCenter, a.bgBrightGrey, a.br12, a.px2, a.py14, a.gap6]}
      >
        <KvSize16Weight520 textAlign="center">{title}</KvSize16Weight520>
        <KvSize12Weight400 isParagraph textAlign="center" color={TypographyColors.weak}>
          {description}
        </KvSize12Weight400>
      </View>
    ))}
  </View>
);
