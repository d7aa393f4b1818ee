import {screen, waitFor} from '@testing-library/react';
import {investmentSummaryApi} from '#/features/portfolio/api';
import {renderScreen} from '#/testing/renderScreen';
import {WealthProductScreen} from './WealthProductScreen';

jest.mock('#/features/portfolio/api', () => ({
  ...jest.requireActual('#/features/portfolio/api'),
  investmentSummaryApi: jest.fn(() => new Promise(() => {})),
}));
jest.mock('#/features/member-assets/schemes/slice', () => ({
  ...jest.requireActual('#/features/member-assets/schemes/slice'),
  getGovtSchemeList: () => ({type: 'none'}),
}));

// The page waits for any load while there are no totals, and begins anew after it: a question of its own would be asked forever.
test('a page whose totals couldn’t be loaded asks for no holdings', async () => {
  await renderScreen('wealth_product_screen', WealthProductScreen, {
    params: {product_group: 'BANK_ACCOUNTS'},
  });
  const ask = jest.mocked(investmentSummaryApi);
  await waitFor(() => expect(screen.queryByTestId('holdings-list') ?? ask.mock.calls[0]).toBeTruthy());
  expect(ask).not.toHaveBeenCalled();
});
