import {useEffect, useState} from 'react';
import {type Catalogues, catalogueCache} from './catalogueCache';

const NONE: never[] = [];

/** A list of logos. Until it has loaded, or if that fails, it is empty, and the rows show placeholders. */
export function useCatalogue<Key extends Exclude<keyof Catalogues, 'generalLabelList'>>(
  key: Key,
): Catalogues[Key] {
  const [list, setList] = useState<Catalogues[Key]>();
  useEffect(() => {
    let isLeft = false;
    catalogueCache.getItem(key).then(
      kept => isLeft || setList(kept),
      () => {},
    );
    return () => {
      isLeft = true;
    };
  }, [key]);
  return list ?? NONE;
}
