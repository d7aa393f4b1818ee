import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {createRequestThunk} from '#/services/requestThunk';
import {type OfferingTagItem, type ReallocationItem, tagExternalHoldings, tagKovantraHoldings} from './api';

export type MoveRequest = {
  investorId: string;
  kovantraHoldings: ReallocationItem[];
  externalInstruments: OfferingTagItem[];
};

type State = {
  /** What is to be moved. The next two lists split it into funds held here and elsewhere. */
  instruments: HoldingRow[];
  kovantraHoldings: HoldingRow[];
  externalInstruments: HoldingRow[];
  /** The classes of the first holding, in lower case. */
  assetClass?: string;
  subAssetClass?: string;
  isWaiting: boolean;
  isHoldingMoved: boolean;
};

const initialState: State = {
  instruments: [],
  kovantraHoldings: [],
  externalInstruments: [],
  assetClass: '',
  subAssetClass: '',
  isWaiting: false,
  isHoldingMoved: false,
};

/** Sends both requests at once. If only one fails, the other isn't undone. */
export const moveHoldings = createRequestThunk(
  'moveInvestments/moveHoldings',
  async ({investorId, kovantraHoldings: investments, externalInstruments: items}: MoveRequest) => {
    const [own, outside] = await Promise.all([
      investments.length ? tagKovantraHoldings(investorId, {investments}) : undefined,
      items.length ? tagExternalHoldings({api_version: '2.0', data: {items}}) : undefined,
    ]);
    return {kovantraHoldingsResponse: own?.data, externalInstrumentsResponse: outside?.data};
  },
);

const isOwn = ({managed_by}: HoldingRow) => managed_by === MANAGED_BY.KOVANTRA;

const slice = createSlice({
  name: 'moveInvestments',
  initialState,
  reducers: {
    setDetailsForMoveInvestments: ({isWaiting}, {payload: rows}: PayloadAction<HoldingRow[]>) => ({
      instruments: rows,
      kovantraHoldings: rows.filter(isOwn),
      externalInstruments: rows.filter(row => !isOwn(row)),
      assetClass: rows[0]?.asset_class?.toLowerCase(),
      subAssetClass: rows[0]?.sub_asset_class?.toLowerCase(),
      isWaiting,
      isHoldingMoved: false,
    }),
  },
  extraReducers: builder => {
    builder.addCase(moveHoldings.pending, state => {
      state.isWaiting = true;
    });
    builder.addCase(moveHoldings.fulfilled, state => {
      state.isWaiting = false;
      state.isHoldingMoved = true;
    });
    builder.addCase(moveHoldings.rejected, state => {
      state.isWaiting = false;
    });
  },
});

export const moveInvestmentsActions = slice.actions;
export const moveInvestmentReducer = slice.reducer;
