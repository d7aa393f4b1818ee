import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {ADDRESS, BANK_ACCOUNT, EMAIL, NOMINEE, PHONE} from '#/domain/accountConstants';
import {ANDROID_SCROLL_OFFSET_100, IOS_SCROLL_OFFSET} from '#/domain/numbers';
import {capitalizeWords} from '#/domain/utilities';
import {InvestorDropdown} from '#/features/offerings/components/InvestorDropdown';
import {deviceOS} from '#/platform/os';
import {useAppSelector} from '#/state/store';
import {
  foliosOfAccount,
  getActiveAddress,
  getActiveBankAccountNumber,
  getActiveEmail,
  getActiveMobile,
} from '../changeRequests/account';
import type {NftRecord, NftType} from '../changeRequests/records';
import type {AccountOfMember} from '../changeRequests/WithAccount';
import {Nominees} from './Nominees';
import {RecordField} from './RecordField';

type Props = AccountOfMember & {requests: readonly NftRecord[]; onAction: (type: NftType) => void};

/** What is registered on an account. */
export function Records({member, account, requests, onAction}: Props) {
  const hasFolios = useAppSelector(
    ({uds}) => foliosOfAccount(member, account.id, uds.investmentList).length > 0,
  );
  const {mobileNumber, regionCode} = getActiveMobile(account.contacts);
  const field = {requests, hasFolios, onAction};
  return (
    <>
      <View style={[a.pt12, a.mb20]}>
        <View style={[a.pl8, a.mb12]}>
          <KvSize15Weight520 color={TypographyColors.base}>Investor</KvSize15Weight520>
        </View>
        <InvestorDropdown
          memberId={member.id}
          accountId={account.id}
          profileImage={member.profile_image}
          fullName={capitalizeWords(member.display_name) ?? ''}
          resident="Investment Account"
        />
      </View>
      <KvInputBox
        label="PAN"
        placeholder="Enter PAN number"
        testID="textinput-nft-pan-number"
        maxLength={10}
        value={member.masked_pan ?? ''}
        isDisabled
      />
      <RecordField
        {...field}
        type={BANK_ACCOUNT}
        label="Bank account"
        placeholder="Enter account number"
        testID="textinput-nft-bank-account"
        value={getActiveBankAccountNumber(account.bank_accounts)}
      />
      <RecordField
        {...field}
        type={PHONE}
        label="Mobile number"
        placeholder="Enter mobile number"
        testID="textinput-nft-mobile-number"
        prefix={regionCode && `+${regionCode}`}
        value={mobileNumber}
      />
      <RecordField
        {...field}
        type={EMAIL}
        label="Email"
        placeholder="Enter email"
        testID="textinput-nft-email-id"
        value={getActiveEmail(account.contacts)}
      />
      <RecordField
        {...field}
        type={ADDRESS}
        label="Address"
        testID="textinput-nft-address"
        isMultiline
        isScrollEnabled={false}
        style={{height: deviceOS() === 'ios' ? IOS_SCROLL_OFFSET : ANDROID_SCROLL_OFFSET_100}}
        value={getActiveAddress(account.addresses)}
      />
      <Nominees accountId={account.id} requests={requests} onAction={() => onAction(NOMINEE)} />
    </>
  );
}
