import {useColumnSize} from '#/platform/column';

/** There, pictures and units give way to what must be read and answered. */
export function useIsSmallPhone() {
  const {width, height} = useColumnSize();
  return width < 360 || height < 700;
}
