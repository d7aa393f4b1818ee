import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Tells where a one-time password went. */
export const SentOn = ({contact}: {contact: string}) => (
  <View style={[atomicStyles.px8, atomicStyles.mb24]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      Sent on <KvSize15Weight440 color={TypographyColors.base}>{contact}</KvSize15Weight440>
    </KvSize15Weight440>
  </View>
);
