import axios from 'axios';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {ownOrigin} from '#/platform/page';
import {Authenticator} from '#/services/authenticator';
import {storeTokenInMemory} from '#/services/loginSession';
import {dispatch, getState} from '#/state/store';
import {startService} from '../../../local-service/forTests';
import {issue} from '../../../local-service/session';
import type {Answer} from '../../../local-service/visitor';
import {freshStore} from './freshStore';

type Running = Awaited<ReturnType<typeof startService>>;

/**
 * Called once at the top of a logic test: the app's calls then go to a local service of the file's own. Each test finds its
 * people as at the start and a new store (`getState` and `dispatch` of `#/state/store`), unless the tests are to `share` them.
 */
export function localService({share = false} = {}) {
  let running: Running;

  beforeAll(async () => {
    running = await startService();
    const moved = (address?: string) => address?.replace(ownOrigin, running.address);
    // As in the browser and on phones: a lost connection is a network failure, not a socket's.
    const send = axios.getAdapter('fetch');
    axios.defaults.adapter = call => send({...call, baseURL: moved(call.baseURL), url: moved(call.url)});
    const plainFetch = globalThis.fetch;
    globalThis.fetch = (to, settings) =>
      plainFetch(typeof to === 'string' ? (moved(to) ?? to) : to, settings);
    new Authenticator().initializeAuthenticator(`${running.address}/main`, 'app-id');
    freshStore();
  });
  beforeEach(async () => {
    if (share) return;
    await running.control('reset');
    freshStore();
  });
  afterAll(() => {
    freshStore();
    return running.stop();
  });

  const logIn = (lead: string) =>
    storeTokenInMemory({
      access_token: issue('access_token', lead),
      refresh_token: issue('refresh_token', lead),
    });

  return {
    get address() {
      return running.address;
    },
    control: (...call: Parameters<Running['control']>) => running.control(...call),
    setAnswer: (answer: Answer) => running.control('answers', answer),
    /** What was asked at the paths that end with this text. */
    calls: (path: string) => running.calls(path),
    /** Gives the app a session of this account, such as "lead-1". */
    logIn,
    /** Gives the app that session too, and then loads the person's members, accounts and wealth into the store. */
    async enter(lead: string) {
      logIn(lead);
      await fetchUserDetails(dispatch, lead, {all: true});
      await until(() => getState().uds.detailedInvestmentResponse);
    },
  };
}

/** Waits until `isDone` gives something truthy. Only the test's own time limit ends it otherwise. */
export async function until(isDone: () => unknown) {
  while (!(await isDone())) await new Promise(resolve => setTimeout(resolve, 20));
}
