import {useColumnSize} from '#/platform/column';

/** On a small phone pictures and units are left out, to keep room for questions and answers. */
export function useIsSmallPhone() {
  const {width, height} = useColumnSize();
  return width < 360 || height < 700;
}
