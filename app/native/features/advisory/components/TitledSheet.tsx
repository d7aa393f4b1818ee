import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import type {ButtonAction} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';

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
      <View style={a.px12}>
        <SheetTitle title={title} />
      </View>
    }
    footer={button && {component: <KvFooterButton customStyle={a.px12} buttonActions={[button]} />}}
  >
    <View style={[a.px20, a.pb24, a.gap16]}>{children}</View>
  </KvBottomSheet>
);
