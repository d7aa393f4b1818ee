import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** The line under a page's title. */
export const PageIntro = ({children, testID}: {children: ReactNode; testID?: string}) => (
  <View testID={testID} style={[a.px8, a.pb20]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {children}
    </KvSize15Weight440>
  </View>
);
