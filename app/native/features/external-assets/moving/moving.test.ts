import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {checkForRunningSip, getAvailablePlansToMoveInvestments, mapInstrumentsToPayload} from './rules';
import {moveHoldings, moveInvestmentsActions} from './slice';

const service = localService();

test('a plan takes a holding whose classes are in each of its lists', () => {
  const plans = Object.entries({
    own: {},
    any: {},
    both: {asset_class: ['Equity'], sub_asset_class: ['Large Cap']},
    otherKind: {asset_class: ['Equity'], sub_asset_class: ['Mid Cap']},
    otherClass: {asset_class: ['Debt']},
    none: {asset_class: []},
  }).map(([code, meta]): OfferingDetails => ({code, title: code, template: {code, name: code, meta}}));
  const offered = getAvailablePlansToMoveInvestments(plans, 'equity', 'large_cap', 'own');
  expect(offered.map(({code}) => code)).toEqual(['any', 'both']);
});

test.each([
  ['Every Month', 'Completed', '7', true],
  ['One Time', 'In Progress', '7', true],
  ['One Time', 'Completed', '7', false],
  ['Every Month', 'Scheduled', '8', false],
])(
  'an order “%s”, %s, in folio %s keeps folio 7 from moving: %s',
  (instruction_type, display_status, folio_number, isRunning) => {
    const instruction = {user_orders: [{folio_number, fund_scheme: {code: '4101'}}]};
    const holding = {instrument_account_number: '7', instrument_id: '4101'};
    expect(checkForRunningSip([{id: '1', instruction_type, display_status, instruction}], holding)).toBe(
      isRunning,
    );
  },
);

test('holdings here and elsewhere are sent in separate requests, and the move fails if one of them does', async () => {
  await service.enter('lead-1');
  const rows = getState().uds.investmentList.filter(
    ({instrument_id}) => instrument_id === '4107' || instrument_id === '9101',
  );
  dispatch(moveInvestmentsActions.setDetailsForMoveInvestments(rows));
  const {kovantraHoldings, externalInstruments} = getState().moveInvestment;
  const request = mapInstrumentsToPayload('retirement_dunmere_3f21', kovantraHoldings, externalInstruments);

  await service.setAnswer({method: 'PUT', path: '/main/portfolios/v2/holdings/tags', status: 422, body: {}});
  await dispatch(moveHoldings({...request, kovantraHoldings: []}));
  expect(getState().moveInvestment).toMatchObject({isWaiting: false, isHoldingMoved: false});
  expect(await service.calls('/reallocate')).toEqual([]);

  await dispatch(moveHoldings(request));
  expect(getState().moveInvestment.isHoldingMoved).toBe(true);
  expect(await service.calls('/member-rohan/investments/reallocate')).toHaveLength(1);
  expect((await service.calls('/holdings/tags'))[1]?.body).toMatchObject({
    data: {items: [{instrument_id: '9101', offering_template_code: 'financial_freedom'}]},
  });
});
