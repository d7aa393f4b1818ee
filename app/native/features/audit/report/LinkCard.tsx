import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Card} from '#/components/primary/vantile/cards/Card';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const LinkCard = ({title, text, onPress}: {title: string; text: string; onPress: () => void}) => (
  <Card isActionable onPress={onPress}>
    <View style={[a.gap4, a.pr8]}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {text}
      </KvSize14Weight440>
    </View>
  </Card>
);
