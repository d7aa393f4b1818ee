import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';

type Props = {title: string; isOpen: boolean; onClose: () => void; testID?: string; children: ReactNode};

/** The content is created anew each time the sheet opens, so it always starts from the saved plan. */
export const EditorSheet = ({title, isOpen, onClose, testID, children}: Props) => (
  <KvBottomSheet
    open={isOpen}
    onDismiss={onClose}
    label={title}
    testID={testID}
    header={
      <View style={a.px12}>
        <SheetTitle title={title} />
      </View>
    }
  >
    <View style={a.px16}>{children}</View>
  </KvBottomSheet>
);
