import {
  getSchemeIdFromProduct,
  getSchemeIdFromProductForIcon,
  NPS_CONSTANTS,
} from '#/features/portfolio/wealth/schemeCodes';
import {setupStore} from '#/shell/store';
import type {CatalogueScheme} from './api';
import {getFilterGovermentList, getSelectedSchemeName, parseFundList, parseGSfundData} from './catalogue';
import {govtSchemesActions as actions, getGovtSchemeList} from './slice';

const {EQUITY, DEBT} = NPS_CONSTANTS;
const fund = (
  fund_id: number,
  fund_name: string,
  tier_type: string | null,
  asset_class_name: string = EQUITY,
) => ({
  fund_id,
  fund_name,
  tier_type,
  asset_class_name,
});
const catalogue: CatalogueScheme[] = [
  {scheme_id: 6, scheme_name: 'National Saving Certificate', funds: null},
  {scheme_id: 8, scheme_name: 'Pradhanmantri Vaya Vandhan Yojna', funds: null},
  {scheme_id: 9, scheme_name: 'Without funds', funds: []},
  {
    scheme_id: 2,
    scheme_name: 'National Pension Scheme',
    funds: [
      fund(20, 'Konkan', 'Tier 2'),
      fund(11, 'alpha', 'Tier 1'),
      fund(10, 'Zeta', null),
      fund(11, 'alpha', 'Tier 1', DEBT),
    ],
  },
  {scheme_id: 1, scheme_name: 'Employee Provident Fund', funds: null},
];
const entries = parseGSfundData(catalogue);
const keys = (list: typeof entries) => list.map(({scheme_id, tier_type}) => tier_type ?? scheme_id);

test('the picker offers the two tiers first, and only certificates can be added again', () => {
  expect(keys(entries)).toEqual(['Tier 1', 'Tier 2', 1, 6]);
  const held = ['National Pension Scheme_TIER_1', 'Employee Provident Fund', 'National Saving Certificate'];
  expect(keys(getFilterGovermentList(held, entries))).toEqual(['Tier 2', 6]);
  expect([1, '2-Tier 2', 2].map(key => getSelectedSchemeName(key, entries))).toEqual([
    'Employee Provident Fund',
    'National Pension Scheme Tier 2',
    '',
  ]);
});

test('a tier lists each of its funds once', () => {
  expect(parseFundList(entries, 'Tier 1')).toMatchObject([
    {label: 'Zeta', value: 10},
    {label: 'alpha', value: 11, asset_class_name: [EQUITY, DEBT]},
  ]);
  expect(parseFundList(entries, null)).toEqual([]);
});

test.each([
  ['NPS_TIER_2', '2-Tier 2', 2],
  ['SUKANYA_SAMRIDHI_YOJNA', 5, 5],
  ['NSC', 6, 6],
  ['NATIONAL_SAVING_CERTIFICATE', 6, 9],
])('%s is selected as %s and shows the logo of %d', (product, key, logo) => {
  expect([getSchemeIdFromProduct(product), getSchemeIdFromProductForIcon(product)]).toEqual([key, logo]);
});

test('a pension account fills the form, even before the catalogue has loaded, and is cleared afterwards', () => {
  const {dispatch, getState} = setupStore();
  const row = {
    instrument_id: 'nps-1',
    cost_value: '300',
    annotations: {asset_allocation: [{asset_class_name: DEBT, cost_value: '300', current_value: '350.5'}]},
  };
  dispatch(actions.setActiveSchemeForUpdate(row));
  dispatch(actions.selectGovtScheme({key: '2-Tier 2', label: ''}));
  dispatch(actions.setUpdateGSForUpdate(row));
  dispatch(getGovtSchemeList.fulfilled(catalogue, 'request'));
  dispatch(actions.setFundDetails('Indo-Konkan Pension Fund-20'));
  dispatch(actions.changeSchemeAmount({key: EQUITY, value: '100'}));
  expect(getState().govtScheme).toMatchObject({
    govtSchemeInstrumentId: 'nps-1',
    selectedSchemeName: 'National Pension Scheme Tier 2',
    gsSchemeId: 2,
    gsTierType: 'Tier 2',
    gsFundName: 'Indo-Konkan Pension Fund',
    gsFundID: 20,
    amountInvested: 450.5,
    nscInterestRate: 'NaN',
    isOpenGsModal: false,
  });
  dispatch(actions.invalidate());
  expect(getState().govtScheme).toEqual({
    ...setupStore().getState().govtScheme,
    gsTierType: '',
    govtSchemeList: entries,
    isLoadingGs: false,
  });
});
