import {screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import type {RebalanceInfo} from '../records';
import {AuditTransactionStatus} from './AuditTransactionStatus';

test.each([
  [1, /Withdrawal request for all 2 plans has failed/, false],
  [3, /Oops, retry did not work/, true],
])('an order that failed completely, after %d tries', async (retryCount, text, offersSupport) => {
  const asha = {investorId: 'asha', retryCount, failedOfferings: ['core', 'debt']} as RebalanceInfo;
  await renderScreen('audit_success', AuditTransactionStatus, {
    params: {internal: 'true', memberId: 'asha'},
    state: {portfolioAudit: {lastOrder: asha}},
  });
  expect(screen.queryByText(text)).not.toBeNull();
  expect(screen.queryByText('Withdraw Request Placed')).toBeNull();
  expect(!!screen.queryByTestId('contact-us')).toBe(offersSupport);
});

test('a switch that was finished later shows the day on which it was ordered', async () => {
  const asha = {
    investorId: 'asha',
    switchDate: '2020-03-01',
    successOfferings: [{offeringCode: 'external', hasStaggeredInstruction: false}],
  } as RebalanceInfo;
  await renderScreen('audit_success', AuditTransactionStatus, {
    params: {internal: 'false', memberId: 'asha'},
    state: {portfolioAudit: {lastOrder: asha}},
  });
  expect(screen.queryByText('29 February, 2020')).not.toBeNull();
  expect(screen.queryByText('02 March, 2020')).not.toBeNull();
});
