import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {AccountBadge} from '#/features/portfolio/components/AccountBadge';

type Props = {
  name: string | null | undefined;
  image: string | null | undefined;
  /** If given, the kind of this member's account is shown. */
  memberId?: string;
  nameTestID?: string;
  /** The line under the name. */
  children: ReactNode;
};

export const InvestorLine = ({name, image, memberId, nameTestID, children}: Props) => (
  <View style={[a.flexRowVerticalCenter, a.gap12]}>
    <KvAvatar size={44} imageSrc={image} displayName={name ?? ''} />
    <View style={[a.flexOne, a.gap4]}>
      <InvestorName name={name} memberId={memberId} testID={nameTestID} />
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {children}
      </KvSize14Weight440>
    </View>
  </View>
);

export const InvestorName = ({
  name,
  memberId,
  testID,
}: Pick<Props, 'name' | 'memberId'> & {testID?: string}) => (
  <View testID={testID} style={[a.flexRowVerticalCenter, a.gap8, a.flexShrinkOne]}>
    <View style={a.flexShrinkOne}>
      <KvSize16Weight520 isParagraph truncate={1}>
        {name}
      </KvSize16Weight520>
    </View>
    <AccountBadge memberId={memberId} />
  </View>
);
