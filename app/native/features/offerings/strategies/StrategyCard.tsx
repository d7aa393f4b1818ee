import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {
  KvSize15Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  testID: string;
  title: string;
  children: ReactNode;
  link?: {label: string; onPress: () => void};
};

/** One section of what is told of a strategy. */
export const StrategyCard = ({testID, title, children, link}: Props) => (
  <View testID={testID} style={[atomicStyles.bgWhite, atomicStyles.cardRadius]}>
    <View style={[atomicStyles.pa16, atomicStyles.gap12]}>
      <View accessible role="heading">
        <KvSize18Weight600 isParagraph>{title}</KvSize18Weight600>
      </View>
      {children}
    </View>
    {link && (
      <>
        <Divider />
        <KvButton variant="tertiary" onPress={link.onPress}>
          {link.label}
        </KvButton>
      </>
    )}
  </View>
);

export const Remark = ({children}: {children: ReactNode}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize15Weight440>
);
