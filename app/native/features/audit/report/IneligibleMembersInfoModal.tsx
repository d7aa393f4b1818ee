import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {IneligibleMember} from '../eligibility';
import {InvestorLine} from './InvestorLine';

type Props = {
  isIneligibleMembersInfoModalOpen: boolean;
  toggleIneligibleMembersInfoModalOpen: (isOpen: boolean) => void;
  ineligibleMembers: IneligibleMember[];
};

export const IneligibleMembersInfoModal = ({
  isIneligibleMembersInfoModalOpen: isOpen,
  toggleIneligibleMembersInfoModalOpen: setIsOpen,
  ineligibleMembers,
}: Props) => (
  <KvBottomSheet
    open={isOpen}
    onDismiss={() => setIsOpen(false)}
    label="Why are these excluded?"
    testID="test-toggle-ineligible-members-info"
  >
    <View style={[a.px20, a.pt8, a.pb20, a.gap4]}>
      <KvSize20Weight600 isParagraph textAlign="center">
        Why are these excluded?
      </KvSize20Weight600>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        For Portfolio Healthy
      </KvSize15Weight440>
    </View>
    <View style={[a.px12, a.gap12]}>
      {ineligibleMembers.map(({id, name, profileImage, reason}) => (
        <View key={id} style={[a.cardContainer, a.bgGray50]}>
          <InvestorLine name={name} image={profileImage} memberId={id}>
            {reason}
          </InvestorLine>
        </View>
      ))}
    </View>
  </KvBottomSheet>
);
