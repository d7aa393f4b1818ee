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
