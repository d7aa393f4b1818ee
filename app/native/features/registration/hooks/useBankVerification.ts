import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {KIND, MAX_RETRY_COUNT, RETRY_IN_SECONDS} from '../constants';
import {getRegistrationData, guardMember} from '../readers';
import type {RegistrationUpdateRequest} from '../records';
import {useWrite} from './useWrite';

type Options = {
  /** The request that asks for the result again, if that isn't the write itself. */
  poll?: RegistrationUpdateRequest;
  onSaved?: () => void;
};

/** Null as long as the trial deposit is on its way. Without this field there is none to wait for. */
const readResult = () => getRegistrationData(KIND.BANK_ACCOUNT)?.items?.[0]?.verified;

/**
 * Saves, and gives the bank a few seconds to confirm the account, asking again in between. Then `goOn` is called with what is
 * known. It isn't called if the write was refused, nor once the investor has left the screen.
 */
export function useBankVerification(goOn: (isVerified: boolean) => void) {
  const navigation = useNavigation();
  const write = useWrite();
  const [isWaiting, setWaiting] = useState(false);

  async function save(request: RegistrationUpdateRequest, {poll = request, onSaved}: Options = {}) {
    setWaiting(true);
    const isSameMember = guardMember();
    if (!(await write(request)) || !isSameMember()) return setWaiting(false);
    onSaved?.();
    for (let count = 0; readResult() === null && count < MAX_RETRY_COUNT; count++) {
      await pause(RETRY_IN_SECONDS);
      if (!navigation.isFocused()) break;
      // A question that gets lost is asked again, or leaves the result open.
      await quietly(() => write(poll));
    }
    setWaiting(false);
    if (navigation.isFocused()) goOn(readResult() === true);
  }

  return {isWaiting, save};
}
