import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight440, KvSize20Weight600, TypographyColors} from '../typography';

type Props = {title: ReactNode; children?: ReactNode; isCentred?: boolean};

/** What a sheet is about, and a few words under it. It stands in the middle above a choice or below a picture. */
export const SheetTitle = ({title, children, isCentred = false}: Props) => (
  <View style={[atomicStyles.gap8, atomicStyles.px8, atomicStyles.pt8, atomicStyles.pb20]}>
    <View accessible role="heading">
      <KvSize20Weight600 isParagraph textAlign={isCentred ? 'center' : 'left'}>
        {title}
      </KvSize20Weight600>
    </View>
    {!!children && (
      <KvSize15Weight440 isParagraph color={TypographyColors.weak} textAlign={isCentred ? 'center' : 'left'}>
        {children}
      </KvSize15Weight440>
    )}
  </View>
);
