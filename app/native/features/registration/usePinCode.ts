import {useRef, useState} from 'react';
import {PINCODE_LENGTH} from '#/domain/numbers';
import {fetchLocationDetails} from './api';
import type {PinCodeLocation} from './records';

type Place = PinCodeLocation & {pinCode: string};

/** A PIN code while it is typed, with the place that it stands for. */
export function usePinCode(known?: Place & {city: string}) {
  const [pinCode, setPinCode] = useState(known?.pinCode ?? '');
  const [place, setPlace] = useState<Place | undefined>(known);
  const [city, setCity] = useState(known?.city ?? '');
  const [unknown, setUnknown] = useState('');
  const latest = useRef('');

  async function changePinCode(text: string) {
    if (text.length > PINCODE_LENGTH) return;
    latest.current = text;
    setPinCode(text);
    setCity(place?.cities[0] ?? '');
    if (text.length < PINCODE_LENGTH) return;

    const found = await fetchLocationDetails(text).then(
      ({data}) => data.data,
      () => undefined,
    );
    // The answer may be late, and another code in the field by now.
    if (latest.current !== text) return;
    setUnknown(found ? '' : text);
    setPlace(found && {...found, pinCode: text});
    setCity(found?.cities[0] ?? '');
  }

  return {
    pinCode,
    changePinCode,
    /** The code that stands for no place, until one is found that does. */
    unknown,
    state: place?.state ?? '',
    cities: place?.cities ?? [],
    city,
    setCity,
    /** The place shown is that of the code in the field. */
    isComplete: Boolean(place?.state && city) && place?.pinCode === pinCode,
  };
}
