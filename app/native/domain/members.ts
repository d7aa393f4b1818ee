import {createSelector} from '@reduxjs/toolkit';
import {getState, type RootState} from '#/state/store';
import {
  ACCOUNT_ARCHIVED,
  BANK_RESIDENT_TYPE,
  BSE,
  EMAIL,
  MOBILE_NUMBER,
  NSE,
  NSE_WMS,
  OPERATING_INSTRUCTION_TYPE,
} from './accountConstants';
import {PRODUCTS} from './investConstants';
import type {Maybe} from './maybe';
import {isMinor} from './utilities';

type List<Item> = Maybe<readonly Item[]>;

// Functions of the store's state, for the selector hook

const nobody: never[] = [];

export const getAllMembersSelector = (state: RootState) => state.user.userDetailsResponse?.members ?? nobody;

export const getAllMemberDetails = createSelector(
  (state: RootState) => state.user.memberDetailsResponse,
  details => Object.values(details ?? {}),
);

export const getMemberDetailById = (state: RootState, memberId: Maybe<string>) =>
  getAllMembersSelector(state).find(({id}) => id === memberId);

type Users = RootState['user'];
type ListedAccount = NonNullable<Users['selectedProductAccount']>;
/** Until an account's details are loaded, it is what the profile lists of it. */
export type Account = ListedAccount & Partial<Users['productAccountDetailsResponse'][string]>;

/** The mutual fund account that a flow was opened for; undefined unless it is the member's own. */
export function accountOf(
  state: RootState,
  memberId: Maybe<string>,
  accountId: Maybe<string>,
): Account | undefined {
  const listed = getMemberDetailById(state, memberId)?.product_accounts?.find(
    ({id, product_type}) => id === accountId && product_type === PRODUCTS.MF,
  );
  return listed && (state.user.productAccountDetailsResponse[listed.id] ?? listed);
}

/** Where each member can be reached. Those without an address and a number are left out. */
export const getAllMemberContactDetails = createSelector(
  (state: RootState) => state.user.memberDetailsResponse,
  details => {
    const reachable: Record<string, {memberId: string; email: string | null; mobileNumber: string | null}> =
      {};
    for (const [memberId, member] of Object.entries(details ?? {})) {
      const contactOf = (type: string) => member.contacts?.find(({contact_type}) => contact_type === type);
      const email = contactOf(EMAIL);
      const mobile = contactOf(MOBILE_NUMBER);
      if (!email && !mobile) continue;
      reachable[memberId] = {
        memberId,
        email: email?.communication_id ?? null,
        mobileNumber: mobile?.communication_id ?? null,
      };
    }
    return reachable;
  },
);

export const getProductBankAccountDetails = (state: RootState, productAccountId: string) =>
  state.user.productAccountDetailsResponse?.[productAccountId]?.bank_accounts?.find(({verified}) => verified);

export const getUserLeadId = (state: RootState = getState()) => state.user.leadID;

/** Whether everything that a login loads has come; home itself loads none of it. A new investor's answer has no data of theirs. */
export const isUserDataAvailable = ({user, uds}: RootState) =>
  !!user.meJsonResponse &&
  !!user.leadID &&
  !!uds.leadID &&
  Object.keys(user.featureKeysData ?? {}).length > 0;

// Functions that read the running store by themselves

const getMemberRecord = (memberId: Maybe<string>) =>
  memberId ? getState().user.memberDetailsResponse?.[memberId] : undefined;

/** Whether a member pays taxes in the US or in Canada, whose residents few funds accept. */
export const isUSCanadaUser = (memberId: Maybe<string>) =>
  !!getMemberRecord(memberId)?.tax_details?.some(({country}) => country === 'US' || country === 'CA');

export const isMinorMember = (memberId: Maybe<string>) =>
  isMinor(getMemberRecord(memberId)?.date_of_birth, 'YYYY-MM-DD');

export const isMultiInvestorAccount = () =>
  getAllMembersSelector(getState()).filter(({status}) => status === 'active').length > 1;

/**
 * What tells a member's accounts apart: labels, joint holding, kind of NRI bank account. Without an `accountId` it describes
 * their first account.
 */
export function getAccountTypeByMemberId(
  memberId: Maybe<string>,
  context = '',
  accountId?: string,
): string | undefined {
  if (!memberId) return '';
  const state = getState();
  const account = Object.values(state.user.productAccountDetailsResponse ?? {}).find(
    ({id, member_id}) => member_id === memberId && (!accountId || id === accountId),
  );
  const bankAccount = account?.bank_accounts?.find(({status}) => status === 'approved');
  const labels = getMemberDetailById(state, memberId)?.display_name_labels?.join(', ');
  const operation = OPERATING_INSTRUCTION_TYPE[account?.operating_instruction_type ?? ''];
  const residence = BANK_RESIDENT_TYPE[bankAccount?.resident_type ?? ''];

  const join = (...parts: Maybe<string>[]) => parts.filter(Boolean).join(' - ');
  if (context === 'Profile') return join(residence, operation, labels);
  return labels || join(residence, operation) || undefined;
}

// Functions of lists and records

export const getMemberById = <Member extends {id: string}>(members: List<Member>, memberId: Maybe<string>) =>
  members?.find(({id}) => id === memberId) ?? null;

export const getMemberName = (
  members: List<{id: string; display_name?: Maybe<string>}>,
  memberId: Maybe<string>,
) => getMemberById(members, memberId)?.display_name ?? '';

const getAllAccounts = <Account>(members: List<{product_accounts?: List<Account>}>): Account[] =>
  members?.flatMap(({product_accounts}) => product_accounts ?? []) ?? [];

export const getProductAccounts = <Account extends {product_type?: Maybe<string>}>(
  productType: string,
  members: List<{product_accounts?: List<Account>}>,
) => getAllAccounts(members).filter(({product_type}) => product_type === productType);

/** Who an account's orders go through. */
export function exchangeOf(account: Maybe<{provider_name?: Maybe<string>}>) {
  const providerName = account?.provider_name ?? null;
  const isNseUser = providerName === NSE || providerName === NSE_WMS;
  const isBseUser = providerName === BSE;
  return {providerName, isNseUser, isBseUser, isNSEorBSE: isNseUser || isBseUser};
}

export const getAllMemberProductId = (members: List<{product_accounts?: List<{id: string}>}>) =>
  getAllAccounts(members).map(({id}) => id);

export const filterArchivedMember = <User extends {members?: Maybe<{status?: Maybe<string>}[]>}>(
  user: User,
): User => ({...user, members: user?.members?.filter(({status}) => status !== ACCOUNT_ARCHIVED)});

export const getUserDataType = <Entry extends {type: string}>(userData: List<Entry>, wanted: string) =>
  userData?.find(({type}) => type === wanted);

/** The bank's name and the last four digits. */
export function getMaskedBankAccountNumber(
  account: Maybe<{bank_name?: Maybe<string>; masked_account_number?: Maybe<string>}>,
): string {
  const {bank_name, masked_account_number} = account ?? {};
  return bank_name && masked_account_number ? `${bank_name} ${masked_account_number.slice(-4)}` : '';
}

export const checkMandateActive = (
  mandate: Maybe<{skip_mandate?: Maybe<boolean>; mandate_max_amount?: Maybe<number>}>,
) => !!mandate?.skip_mandate || Number(mandate?.mandate_max_amount) > 0;

/** The letters of an avatar. */
export function getTwoLetterName(name: Maybe<string>): string {
  if (!name) return 'KV';
  const initials = name.match(/\b\w/g) ?? [];
  return (initials.length > 1 ? initials.join('') : name).slice(0, 2).toUpperCase();
}

type FeatureKeys = Maybe<{attributes?: Maybe<{flags?: List<{key: string; value: boolean}>}>}>;

/** A feature's switch; false before the features are known, undefined for one that isn't among them. */
export const getFeatureKeysData = (featureKeys: FeatureKeys, feature: string) =>
  featureKeys ? featureKeys.attributes?.flags?.find(({key}) => key === feature)?.value : false;

export const getGenesisWebData = (featureKeys: FeatureKeys) => getFeatureKeysData(featureKeys, 'genesis_web');

export const firstMember = (state: RootState) => state.user.userDetailsResponse?.members?.[0];
