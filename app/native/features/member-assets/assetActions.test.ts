import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {deleteAsset, openAssetUpdate} from './assetActions';
import {assetKindOf} from './assetRows';
import {currentOwner} from './owner';
import {loadOldHoldings, reloadWealth} from './reloadWealth';
import {deleteGovtSchemeStatus} from './schemes/api';

const service = localService();
const total = () => Number(aggregateWealth().current_value);
const holdings = () => getState().uds.investmentList;

test('deleting a record of each kind reduces the wealth by exactly its value, with one reload', async () => {
  await service.enter('lead-9');
  const before = total();
  const {insurancePolicies, liabilities, detailedInvestmentResponse, investmentSummaryResponse} =
    getState().uds;
  const sources: string[] = [
    SOURCES.FIXED_DEPOSIT,
    SOURCES.GOVT_SCHEME,
    SOURCES.OTHER_GOVT_SCHEME,
    SOURCES.REAL_ESTATE,
  ];
  const rows = [
    ...sources.map(source => holdings().find(row => row.source === source) ?? {}),
    holdings().find(row => assetKindOf(row) === 'other') ?? {},
  ];
  for (const row of [...rows, insurancePolicies[0] ?? {}, liabilities[0] ?? {}])
    expect(await deleteAsset(row)).toBe(true);

  const asked = (await service.calls('/graph')).length;
  reloadWealth();
  loadOldHoldings();
  await until(() => {
    const {uds} = getState();
    return (
      uds.detailedInvestmentResponse !== detailedInvestmentResponse &&
      uds.investmentSummaryResponse !== investmentSummaryResponse
    );
  });
  expect(total()).toBeCloseTo(before - rows.reduce((sum, row) => sum + Number(row.current_value), 0), 0);
  expect(getState().uds.insurancePolicies).toHaveLength(insurancePolicies.length - 1);
  expect(getState().uds.liabilities).toHaveLength(liabilities.length - 1);
  expect(await service.calls('/graph')).toHaveLength(asked + 2);
});

test('a record is updated for the member who owns it', async () => {
  await service.enter('lead-9');
  const {activeMember} = getState().user;
  const rows = [
    holdings().find(row => row.source === SOURCES.FIXED_DEPOSIT && row.member_id !== activeMember?.id),
    getState().uds.liabilities[0],
  ];
  for (const row of rows) {
    const navigate = jest.fn();
    await openAssetUpdate({navigate, isFocused: () => true}, row ?? {});
    expect(navigate).toHaveBeenCalledTimes(1);
    expect(currentOwner().member.id).toBe(row?.member_id);
  }
});

test('a delete that removes nothing counts as a failure', async () => {
  await service.enter('lead-9');
  const scheme = holdings().find(({source}) => source === SOURCES.GOVT_SCHEME);
  for (const row of [
    {...scheme, source: 'elsewhere'},
    {...scheme, instrument_id: 'gone'},
    {...scheme, instrument_id: 'gone', source: SOURCES.OTHER_GOVT_SCHEME},
    {product_group: 'HOME_LOAN'},
    {product_group: 'MUTUAL_FUNDS', instrument_id: '1'},
  ])
    expect(await deleteAsset(row)).toBe(false);
});

test('a record that was deleted elsewhere can’t be deleted again, and leaves the list', async () => {
  await service.enter('lead-9');
  const isScheme = ({source}: HoldingRow) => source === SOURCES.GOVT_SCHEME;
  const scheme = holdings().find(isScheme) ?? {};
  await deleteGovtSchemeStatus(scheme.instrument_id ?? '');
  expect(await deleteAsset(scheme)).toBe(false);
  await until(() => !holdings().some(({instrument_id}) => instrument_id === scheme.instrument_id));
});
