import {localService} from '#/testing/localService';
import {getExternalFundsExitLoad} from './api';

const service = localService();

test.each([
  [{investments: []}, []],
  [{investments: null}, 'failed'],
  [{value: 1}, 'failed'],
])('the exit loads of outside funds in %j: %j', async (portfolio, expected) => {
  await service.enter('lead-1');
  await service.setAnswer({path: '/main/portfolios/v1/portfolio/analysis', body: {data: {portfolio}}});
  const loads = getExternalFundsExitLoad({leadId: 'lead-1', handleApiErrors: 'ALL'});
  expect(await loads.catch(() => 'failed')).toEqual(expected);
});
