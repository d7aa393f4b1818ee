import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';

type Props = {open: boolean; onDismiss: () => void; title: string; testID?: string; children: ReactNode};

/** Explains a term of an insight. */
export const ExplainerSheet = ({title, children, ...sheet}: Props) => (
  <KvBottomSheet {...sheet} label={title}>
    <View style={[a.px20, a.pt12, a.gap12]}>
      <View role="heading">
        <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      </View>
      {children}
    </View>
  </KvBottomSheet>
);
