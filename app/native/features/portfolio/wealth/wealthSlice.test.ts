import {setupStore} from '#/shell/store';
import {
  ApiStatus,
  fetchFYInvestmentJourneyBreakup,
  fetchInvestmentJourney,
} from '../insights/investmentJourneySlice';
import {fetchDpv, getTrackStatus} from './wealthSlice';

const day = (current_value: string) => ({trade_date: '2025-03-31', current_value, net_investment: '1'});

test('the chart shows the last range asked for, also when an earlier answer comes later', () => {
  const {dispatch, getState} = setupStore();
  const range = {payloadData: {} as Parameters<typeof fetchDpv>[0]['payloadData']};
  const answer = (id: string, ...days: string[]) =>
    dispatch(fetchDpv.fulfilled({data: days.map(day)}, id, range));
  dispatch(fetchDpv.pending('first', range));
  dispatch(fetchDpv.pending('second', range));
  answer('first', '1', '2');
  expect(getState().wealth).toMatchObject({dpvData: [], isMFGraphChartLoading: true});
  answer('second', '3');
  expect(getState().wealth).toMatchObject({dpvData: [day('3')], isMFGraphChartLoading: false});

  dispatch(fetchDpv.pending('third', range));
  dispatch(fetchDpv.rejected(null, 'third', range));
  const failed = {dpvData: [day('3')], isApiFailing: true, kovantraDataNotFoundMsg: 'Something went wrong'};
  expect(getState().wealth).toMatchObject({...failed, isLoading: false});
  dispatch(fetchDpv.pending('fourth', range));
  answer('fourth');
  expect(getState().wealth).toMatchObject({
    dpvData: [],
    isApiFailing: false,
    kovantraDataNotFoundMsg: 'No Kovantra investments',
  });
});

test('a goal never shows the status of the plan that was open before', () => {
  const {dispatch, getState} = setupStore();
  const plan = (offeringCode: string) => ({
    offeringCode,
    current_portfolio_value: 0,
    current_portfolio: [],
  });
  const status = (on_track_score: number, code: string) =>
    dispatch(getTrackStatus.fulfilled({data: {on_track_score}}, code, plan(code)));
  dispatch(getTrackStatus.pending('a', plan('a')));
  dispatch(getTrackStatus.pending('b', plan('b')));
  status(0.9, 'b');
  status(0.1, 'a');
  expect(getState().wealth.goalTrackStatus).toEqual({on_track_score: 0.9});
});

test('an empty answer keeps the journey, and a failure the years', () => {
  const {dispatch, getState} = setupStore();
  const filters = {from_date: '', to_date: ''};
  const point = {date: '2025-03-31', value: '1'};
  dispatch(fetchInvestmentJourney.fulfilled({data: [point]}, '1', filters));
  expect(getState().investmentJourney).toMatchObject({journeyData: [point], journeyDataPresent: true});
  dispatch(fetchInvestmentJourney.fulfilled({data: []}, '2', filters));
  dispatch(fetchFYInvestmentJourneyBreakup.rejected(null, '3'));
  expect(getState().investmentJourney).toMatchObject({
    journeyData: [point],
    journeyDataPresent: false,
    apiStatus: ApiStatus.responseFailed,
  });
});
