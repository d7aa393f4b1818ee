import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import type {ButtonAction} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';

type Props = {
  title: string;
  testID: string;
  open: boolean;
  onDismiss: () => void;
  button?: ButtonAction;
  children: ReactNode;
};

export const TitledSheet = ({title, button, children, ...sheet}: Props) => (
  <KvBottomSheet
    {...sheet}
    label={title}
    header={
      <View role="heading" style={[a.px20, a.pt12, a.pb12]}>
        <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      </View>
    }
    footer={button && {component: <KvFooterButton customStyle={a.px12} buttonActions={[button]} />}}
  >
    <View style={[a.px20, a.pb24, a.gap16]}>{children}</View>
  </KvBottomSheet>
);
