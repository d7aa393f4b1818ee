import {setHttpGlobalOptions} from '#/services/client';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {getAuditBlockStatusForMember} from './blocks';
import {getPendingActionSummary} from './selectors';
import {fetchExitRecommendations} from './thunks';

const service = localService();

async function enter(lead: string) {
  await service.enter(lead);
  const {user} = getState();
  await until(
    () =>
      Object.keys(getState().user.productAccountDetailsResponse).length ===
      user.userDetailsResponse?.members?.length,
  );
}

const blocks = () =>
  Object.fromEntries(
    getPendingActionSummary(getState()).map(({investorId, eligibility}) => [
      investorId.replace('member-', ''),
      eligibility,
    ]),
  );

test.each([
  [
    'lead-blocked',
    {
      manoj: {
        type: 'mandate',
        redirectTo: 'mandate_registration',
        details: {mandate_max_amount: null},
        investorId: 'member-manoj',
      },
      nalini: {type: 'nominee', redirectTo: 'nft_form', details: {memberId: 'member-nalini'}},
      pooja: {
        type: 'account',
        redirectTo: '',
        displayOptions: {title: expect.stringMatching(/^Orders are paused/)},
      },
      // These two need no call, so they are found before all others.
      harini: {type: 'signup', details: {registrationStatus: 'initiated'}, investorId: 'member-harini'},
      suraj: {type: 'account', redirectTo: '', displayOptions: {title: 'Your account is suspended'}},
    },
  ],
  [
    'lead-twins',
    {
      tanvi: {type: 'mf_central', investorId: 'member-tanvi~2', details: {memberId: 'member-tanvi'}},
      jai: {type: 'direct_account', redirectTo: 'select_product_account'},
    },
  ],
])('the report of %s stores what keeps each investor from acting', async (lead, expected) => {
  await enter(lead);
  await dispatch(fetchExitRecommendations());
  await until(() => Object.values(blocks()).every(({eligible}) => !eligible));
  expect(Object.keys(blocks()).sort()).toEqual(Object.keys(expected).sort());
  expect(blocks()).toMatchObject(expected);
});

test('a minor needs no nominee, and an account of another member is not found', async () => {
  await enter('lead-1');
  const accountOf = (member: string) =>
    getState().user.userDetailsResponse?.members?.find(({id}) => id === member)?.product_accounts?.[0]?.id ??
    '';
  expect(await getAuditBlockStatusForMember('member-ishaan', accountOf('member-ishaan'))).toMatchObject({
    type: null,
  });
  expect(await getAuditBlockStatusForMember('member-rohan', accountOf('member-anita'))).toMatchObject({
    displayOptions: {title: 'Active account is not found'},
  });
});

test('if a mandate can’t be loaded, home’s report doesn’t open the error page', async () => {
  const navigationHandler = jest.fn();
  const errorHandler = jest.fn();
  await enter('lead-folios');
  setHttpGlobalOptions({navigationHandler, errorHandler});
  await service.setAnswer({path: '/main/oms/v5/payments/details', status: 500});
  await dispatch(fetchExitRecommendations({options: {handledErrorStatusCodes: 'ALL'}}));
  await until(() => errorHandler.mock.calls.length);
  expect(navigationHandler).not.toHaveBeenCalled();
  expect(blocks()).toEqual({kavya: {eligible: true}});
});
