import {type Dispatch, type SetStateAction, useRef} from 'react';
import {PINCODE_LENGTH} from '#/domain/numbers';
import {HTTPStatusCodes} from '#/services/client';
import type {RequestFailure} from '#/services/requestThunk';
import {useOnMount} from '#/state/hooks';
import {fetchLocationDetails} from '../api';
import type {PinCodeLocation} from '../records';

type Typed = {
  pinCode: string;
  /** The last place that was found, and its code. */
  place?: PinCodeLocation & {pinCode: string};
  city: string;
  /** The code that was looked up last, if it stands for no place. */
  unknown: string;
  /** The code that was looked up last, if no answer came. */
  lost?: string;
};

export const NO_PIN_CODE: Typed = {pinCode: '', city: '', unknown: ''};

/** A PIN code while it is typed, with the place that it stands for. The form holds the state. */
export function usePinCode([typed, setTyped]: [Typed, Dispatch<SetStateAction<Typed>>]) {
  const {pinCode, place, city, unknown, lost} = typed;
  const latest = useRef('');
  const set = (change: Partial<Typed>) => setTyped(current => ({...current, ...change}));

  async function changePinCode(text: string) {
    if (text.length > PINCODE_LENGTH) return;
    latest.current = text;
    set({pinCode: text, city: place?.cities[0] ?? '', lost: ''});
    if (text.length < PINCODE_LENGTH) return;

    const found = await fetchLocationDetails(text).then(
      ({data}) => (data?.data?.cities?.length ? data.data : 'unknown'),
      ({status}: RequestFailure) => (status === HTTPStatusCodes.NOT_FOUND ? 'unknown' : 'lost'),
    );
    // The answer may be late, and another code in the field by now.
    if (latest.current !== text) return;
    set(
      typeof found === 'string'
        ? {unknown: '', place: undefined, city: '', [found]: text}
        : {unknown: '', place: {...found, pinCode: text}, city: found.cities[0] ?? ''},
    );
  }

  // Whoever comes back to the form may have left it before the answer came.
  useOnMount(() => {
    if (pinCode.length === PINCODE_LENGTH && place?.pinCode !== pinCode) changePinCode(pinCode);
  });

  return {
    pinCode,
    changePinCode,
    unknown,
    /** Whether the code in the field couldn't be looked up. */
    isLost: pinCode !== '' && lost === pinCode,
    lookUpAgain: () => changePinCode(pinCode),
    state: place?.state ?? '',
    cities: place?.cities ?? [],
    city,
    setCity: (name: string) => set({city: name}),
    /** The place shown is that of the code in the field. */
    isComplete: Boolean(place?.state && city) && place?.pinCode === pinCode,
  };
}

/** For forms that show a place, or that there is none, only for the code in the field. */
export const onlyWhole = (place: ReturnType<typeof usePinCode>) => ({
  ...place,
  unknown: place.unknown === place.pinCode ? place.unknown : '',
  ...(!place.isComplete && {state: '', cities: [], city: ''}),
});
