import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';

type Props = {
  open: boolean;
  onDismiss: () => void;
  title: string;
  text?: string;
  isCentred?: boolean;
  footer?: ReactNode;
  children?: ReactNode;
};

/** A sheet with a heading and a few words. */
export const NoteSheet = ({title, text, isCentred, footer, children, ...sheet}: Props) => (
  <KvBottomSheet
    {...sheet}
    label={title}
    footer={footer ? {component: <View style={atomicStyles.px12}>{footer}</View>} : undefined}
  >
    <View style={atomicStyles.px12}>
      <SheetTitle title={title} isCentred={isCentred}>
        {text}
      </SheetTitle>
      {!!children && <View style={[atomicStyles.gap12, atomicStyles.pb12]}>{children}</View>}
    </View>
  </KvBottomSheet>
);
