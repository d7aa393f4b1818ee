import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {InvestorRow} from './InvestorRow';

type Props = {
  profileImage?: string | null;
  fullName: string;
  /** The line under the name. */
  resident?: string;
  memberId?: string | null;
  accountId?: string;
};

/** Shows who invests. Despite its name it offers no choice. */
export const InvestorDropdown = ({profileImage, fullName, resident, memberId, accountId}: Props) => (
  <View
    testID="dropdown-investment-name"
    style={[atomicStyles.bgWhite, atomicStyles.cardRadius, atomicStyles.pa16]}
  >
    <InvestorRow memberId={memberId} accountId={accountId} name={fullName} picture={profileImage}>
      {!!resident && <KvSize15Weight440 color={TypographyColors.weak}>{resident}</KvSize15Weight440>}
    </InvestorRow>
  </View>
);
