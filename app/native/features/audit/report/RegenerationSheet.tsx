import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {open: boolean; onDismiss: () => void; title: string; text: string; children: ReactNode};

/** Warns against making new reports too often. Its children are the buttons that do it anyway. */
export const RegenerationSheet = ({title, text, children, ...sheet}: Props) => (
  <KvBottomSheet {...sheet} label={title}>
    <View style={[a.px20, a.pt8, a.pb20, a.gap12]}>
      <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
    </View>
    {children}
  </KvBottomSheet>
);
