import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {RemoteLogo} from './RemoteLogo';

type Look = {logoSize?: number; color?: string};

/** A company in a list of choices, with its logo if it has one. */
export const getFirmModalLabel = (
  name: string,
  logoUrl?: string | null,
  {logoSize = 30, color = TypographyColors.high_contrast}: Look = {},
) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <RemoteLogo uri={logoUrl} size={logoSize} />
    <View style={atomicStyles.flexOne}>
      <KvSize15Weight440 color={color} isParagraph>
        {name}
      </KvSize15Weight440>
    </View>
  </View>
);
