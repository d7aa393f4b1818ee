import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {createAnswerThunk} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {
  followRecordRequests,
  initialRecordFlags,
  type RecordFlags,
  recordFlagReducers,
} from '../recordRequests';
import {addRealEstate, deleteRealEstate, updateRealEstate} from './api';

export type PropertyFields = {
  /** The property that the form updates; null for a new one. */
  propertyId: string | null;
  propertyName: string;
  purchasePrice: string;
  purchaseYear: string;
  currentValue: string;
  lastUpdatedDate: string;
};

type RealEstateState = RecordFlags &
  PropertyFields & {
    /** The property that was tapped last. */
    realEstateUpdate: HoldingRow;
  };

const emptyProperty: PropertyFields = {
  propertyId: null,
  propertyName: '',
  purchasePrice: '',
  purchaseYear: '',
  currentValue: '',
  lastUpdatedDate: '',
};

const initialState: RealEstateState = {...initialRecordFlags, ...emptyProperty, realEstateUpdate: {}};

export const callAddRealEstate = createAnswerThunk('add/realEstate', addRealEstate);
export const callUpdateRealEstate = createAnswerThunk('update/realEstate', updateRealEstate);
export const callDeleteRealEstate = createAnswerThunk('delete/realEstate', deleteRealEstate);

const set = setterOf<RealEstateState>();

const slice = createSlice({
  name: 'realEstate',
  initialState,
  reducers: {
    ...recordFlagReducers,
    setPropertyName: set('propertyName'),
    setPurchasePrice: set('purchasePrice'),
    setPurchaseYear: set('purchaseYear'),
    setCurrentValue: set('currentValue'),
    setPropertyId: set('propertyId'),
    setRealEstate: set('realEstateUpdate'),
    updateRealState: (state, {payload}: PayloadAction<PropertyFields>) => ({...state, ...payload}),
    invalidate: state => ({...state, ...emptyProperty, isDeleted: false, isAddFailed: false}),
  },
  extraReducers: builder =>
    followRecordRequests(
      builder,
      {add: callAddRealEstate, update: callUpdateRealEstate, remove: callDeleteRealEstate},
      {loadsWhileSaving: true},
    ),
});

export const realEstateActions = slice.actions;
export const realEstateReducer: Reducer<RealEstateState> = slice.reducer;
