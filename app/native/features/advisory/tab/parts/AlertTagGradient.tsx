import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';

type Props = {alertText: string; alertIcon: ReactNode; borderColor: string; backgroundColor: string};

export const AlertTagGradient = ({alertText, alertIcon, borderColor, backgroundColor}: Props) => (
  <View
    style={[
      a.flexRowVerticalCenter,
      a.fullWidth,
      a.gap8,
      a.br12,
      a.my16,
      a.pa12,
      {borderWidth: 2, borderColor, backgroundColor},
    ]}
  >
    {alertIcon}
    <View style={a.flexOne}>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {alertText}
      </KvSize14Weight440>
    </View>
  </View>
);
