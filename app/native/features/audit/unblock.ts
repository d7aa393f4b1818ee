import {CommonActions} from '@react-navigation/native';
import {withLoader} from '#/components/overlay/useLoader';
import {INVEST} from '#/domain/investConstants';
import {getMemberDetailById} from '#/domain/members';
import {PORTFOLIO_HEALTH} from '#/features/payments/mandate/constants';
import {getAvailableMandateDetails} from '#/features/payments/mandate/evaluation';
import {mandateActions} from '#/features/payments/mandate/slice';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {signUpActions} from '#/features/registration/slice';
import {dispatch, getState} from '#/state/store';
import {isBseMember} from './blocks';
import type {Block} from './records';

const flow = PORTFOLIO_HEALTH;
const SUMMARY = 'audit_summary';

/** Prepares the store for the screen where the investor can remove the block, and returns how to get there, if there is one. */
export async function prepareWayOut(block: Block) {
  const {type, redirectTo, details, investorId, investingAccountProductAccountId: productAccountId} = block;
  const to = (params: object) => CommonActions.navigate(redirectTo, params);
  if (!redirectTo || !details) return undefined;

  if (type === 'mandate' && 'mandate_max_amount' in details) {
    const account = productAccountId && getState().user.productAccountDetailsResponse?.[productAccountId];
    if (account) dispatch(userActions.setSelectedProductAccount(account));
    dispatch(mandateActions.setMandateDetails(getAvailableMandateDetails(details)));
    return to({flow, productAccountId, investorId, redirectPath: {path: SUMMARY}});
  }

  if (!details.memberId) return undefined;
  switch (type) {
    case 'signup':
      dispatch(signUpActions.setInitialRoute({name: SUMMARY}));
      return to({memberId: investorId, registrationStatus: details.registrationStatus, flow});
    case 'direct_account':
      return to({memberId: details.memberId, flow});
    case 'nominee':
      return to({memberId: details.memberId, flow: INVEST, source: 'link', nextRoute: SUMMARY});
    case 'mf_central': {
      const onExchange =
        investorId && isBseMember(investorId) ? getMemberDetailById(getState(), investorId) : undefined;
      if (onExchange) dispatch(userActions.setActiveMember(onExchange));
      const memberId = onExchange?.id ?? details.memberId;
      await withLoader(dispatch(getMemberResponse(memberId)));
      return to({memberId, type: 'new', flow});
    }
    default:
      return undefined;
  }
}
