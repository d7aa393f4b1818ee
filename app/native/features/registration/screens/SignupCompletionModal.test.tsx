/*
 * Leaves the closing screen while its first status request is still open, then answers it, and
 * checks whether the user data is loaded and the completion logged.
 */
import {act, cleanup} from '@testing-library/react';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {renderScreen} from '#/testing/renderScreen';
import {updateRegistrationDetails} from '../api';
import {accountOpeningEvents} from '../events';
import {SignupCompletionModal} from './SignupCompletionModal';

jest.mock('../api');
jest.mock('#/features/portfolio/user/loadUserData');

// The last two columns are the expected numbers of loads and of log entries.
test.each([
  ['in_progress', 'is loaded anew, and the end of the registration is logged', 1, 1],
  ['activated', 'is loaded anew', 1, 0],
  ['initiated', 'stays as it is', 0, 0],
])(
  'whoever leaves at once with an account that is %s finds a home that %s',
  async (registration_status, _outcome, loaded, logged) => {
    // The spy is shared by the rows, so calls from the row before must be cleared.
    const log = jest.spyOn(accountOpeningEvents.onLoad, 'investorAdded').mockClear();
    jest.mocked(fetchUserDetails).mockReset().mockResolvedValue(undefined);
    // Replaced once the request is made; calling it then settles that request.
    let answer = () => {};
    jest.mocked(updateRegistrationDetails).mockImplementation(
      () =>
        new Promise(resolve => {
          const data = [{kind: 'product_account', registration_status}];
          answer = () => resolve({status: 200, data: {data}} as never);
        }),
    );
    await renderScreen('signup_completion_modal', SignupCompletionModal);
    // The screen has to be gone before the answer comes, or the test would cover somebody who
    // waited.
    cleanup();
    await act(async () => answer());
    expect(fetchUserDetails).toHaveBeenCalledTimes(loaded);
    expect(log).toHaveBeenCalledTimes(logged);
  },
);
