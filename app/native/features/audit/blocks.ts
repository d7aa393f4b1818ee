import {BSE, FEE_MODE_ADVISORY, ProductAccountStatus, RTA} from '#/domain/accountConstants';
import {checkMandateActive, getMemberDetailById} from '#/domain/members';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import {getPaymentGatewayDetailsForSip} from '#/features/portfolio/api';
import {lacksNominees} from '#/features/profile/nominee/gate';
import {getSignupStatus} from '#/features/registration/readers';
import {isMinorAccount} from '#/features/registration/status';
import type {HttpOptions} from '#/services/client';
import {FEATURE_NAMES, getFeatureFlagValue} from '#/services/featureFlags';
import {getState} from '#/state/store';
import type {AuditBlock, Block, BlockType} from './records';

const providerOf = (memberId: string) =>
  getMemberDetailById(getState(), memberId)?.product_accounts?.[0]?.provider_name;

const isRTAMember = (memberId: string) => providerOf(memberId) === RTA;
export const isBseMember = (memberId: string) =>
  providerOf(getAlternateAccountForMember(memberId).memberId) === BSE;

const WAYS_OUT = {
  signup: {
    redirectTo: 'complete_registration',
    displayOptions: {
      title: "Your account setup isn't complete",
      reason:
        'There are a few pending account details to be furbished for us to enable you to place instructions.',
      cta: 'Complete your account Sign-up',
    },
  },
  mandate: {
    redirectTo: 'mandate_registration',
    displayOptions: {
      title: 'Bank mandate set up pending',
      reason: 'Set up your bank mandate to act on your Portfolio Health recommendations.',
      cta: 'Set Up Bank Mandate',
    },
  },
  nominee: {
    redirectTo: 'nft_form',
    displayOptions: {
      title: 'Mandatory Nominee Details Required',
      reason:
        'To comply with SEBI regulations, additional nominee details must be added before proceeding with your new investment.',
      cta: 'Update nominee details',
    },
  },
  mf_central: {
    redirectTo: 'add_mf',
    displayOptions: {
      title: 'Link Your External Investments',
      reason:
        'Stay on top of your portfolio by tracking your external investments and getting insights into their performance.',
      cta: 'Continue',
    },
  },
  direct_account: {
    redirectTo: 'select_product_account',
    displayOptions: {
      title: 'Complete Direct Account Setup',
      reason:
        "Activate your family's direct account to act on portfolio recommendations and for seamless investing",
      cta: 'Set Up Direct Account',
    },
  },
} satisfies Record<Exclude<BlockType, 'account'>, Pick<Block, 'redirectTo' | 'displayOptions'>>;

type Whereabouts = Pick<Block, 'details' | 'investorId' | 'investingAccountProductAccountId'>;

/** The first thing that keeps a member from acting on the advice. Rejects if the mandate or the nominees can't be loaded. */
export async function getAuditBlockStatusForMember(
  memberId: string,
  productAccountId: string,
  options?: HttpOptions,
): Promise<AuditBlock> {
  const asked = {memberId, productAccountId};
  const deadEnd = (title: string, reason: string): Block => ({
    ...asked,
    type: 'account',
    displayOptions: {title, reason, cta: 'Understood'},
    redirectTo: '',
  });
  const block = (type: keyof typeof WAYS_OUT, whereabouts: Whereabouts): Block => ({
    ...asked,
    type,
    ...WAYS_OUT[type],
    ...whereabouts,
  });

  const member = getMemberDetailById(getState(), memberId);
  const account = member?.product_accounts?.find(({id}) => id === productAccountId);
  if (!member || !account)
    return deadEnd('Active account is not found', 'Excluded since no active investment account is found.');
  if (account.status === ProductAccountStatus.suspended)
    return deadEnd('Your account is suspended', 'Excluded since this account is suspended by Kovantra.');

  const acting = getAlternateAccountForMember(memberId, productAccountId);
  const signup = getSignupStatus(acting.productAccountId ?? '');
  if (!signup.isRegistrationCompleted && !signup.isRegistrationInProgress)
    return block('signup', {
      details: {memberId, registrationStatus: signup.registrationStatus},
      investorId: acting.memberId,
    });

  const paying = getAlternateAccountForMember(memberId);
  const investingAccountProductAccountId = paying.productAccountId;
  const answer = await getPaymentGatewayDetailsForSip({currentInvestorId: paying.memberId}, options);
  const mandate = answer.data.data.mandate_details;
  const actionable = getFeatureFlagValue(
    FEATURE_NAMES.PORTFOLIO_AUDIT_ACTIONABLE,
    acting.memberId,
    acting.productAccountId,
  );

  if (actionable.isEnabled && !checkMandateActive(mandate))
    return block('mandate', {
      details: mandate,
      investorId: paying.memberId,
      investingAccountProductAccountId,
    });
  if (
    actionable.isEnabled &&
    !isMinorAccount(member.date_of_birth, false) &&
    (await lacksNominees(paying.memberId, paying.productAccountId))
  )
    return block('nominee', {details: {memberId: paying.memberId}});
  if (isRTAMember(memberId) && isBseMember(acting.memberId))
    return block('mf_central', {
      details: {memberId},
      investorId: acting.memberId,
      investingAccountProductAccountId,
    });
  if (
    getState().user.userDetailsResponse?.subscription?.fee_mode === FEE_MODE_ADVISORY &&
    isRTAMember(acting.memberId)
  )
    return block('direct_account', {details: {memberId}});
  if (actionable.isEnabled) return {...asked, type: null};
  return deadEnd(actionable.reason ?? '', actionable.reason ?? '');
}
