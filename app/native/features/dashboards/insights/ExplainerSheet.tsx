import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';

type Props = {open: boolean; onDismiss: () => void; title: string; testID?: string; children: ReactNode};

/** Explains a term of an insight. */
export const ExplainerSheet = ({title, children, ...sheet}: Props) => (
  <KvBottomSheet {...sheet} label={title}>
    <View style={a.px12}>
      <SheetTitle title={title} />
    </View>
    <View style={[a.px20, a.gap12]}>{children}</View>
  </KvBottomSheet>
);
