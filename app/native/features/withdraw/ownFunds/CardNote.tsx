import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {KvDotSeparator} from './KvDotSeparator';

type Props = {icon?: ReactNode; text?: string; folio?: string};

/** The line at the foot of a fund's card. */
export const CardNote = ({icon, text, folio}: Props) => (
  <View style={a.flexRowVerticalCenter}>
    {icon ? <View style={a.mr6}>{icon}</View> : null}
    {!!text && <Words>{text}</Words>}
    {!!text && !!folio && <KvDotSeparator />}
    {!!folio && <Words>{`Folio ${folio}`}</Words>}
  </View>
);

const Words = ({children}: {children: string}) => (
  <KvSize14Weight440 color={TypographyColors.weak} isParagraph>
    {children}
  </KvSize14Weight440>
);
