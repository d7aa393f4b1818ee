import {getSearchFundsData} from '#/features/funds/api';
import {CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE, createAttributePayload} from '#/features/funds/payloads';
import type {FundSearchPayload} from '#/features/funds/records';

const getLiquidFundRequestPayload = (isDirect = false): FundSearchPayload => ({
  kind: 'fund',
  query: '',
  items_per_page: 50,
  page_index: 1,
  filter: {
    and: [
      ...CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE,
      createAttributePayload('sub_asset_class', ['liquid']),
      createAttributePayload('asset_class', ['debt']),
      createAttributePayload('is_direct', [isDirect]),
    ],
  },
});

export const searchLiquidFunds = async (isDirect: boolean) =>
  (await getSearchFundsData(getLiquidFundRequestPayload(isDirect))).data;
