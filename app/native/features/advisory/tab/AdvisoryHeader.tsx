import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const AdvisoryHeader = () => (
  <View style={[a.mx8, a.pt14, a.gap8]}>
    <View accessible role="heading">
      <KvSize25Weight600 isParagraph>Advisory</KvSize25Weight600>
    </View>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      Every investor needs a financial advisor
    </KvSize15Weight440>
  </View>
);
