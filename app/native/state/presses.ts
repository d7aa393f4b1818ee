import {getHomeStack} from './navigationRef';

/** A press whose work hasn't ended. It is spent once it has sent what must not be sent a second time. */
type Press = {screen?: string; isSpent?: boolean};

const underWay = new Set<Press>();

/** `screen` is its key in the home stack. */
export const pressesOn = (screen?: string) => [...underWay].filter(press => press.screen === screen);

/**
 * For the work that a press begins. If its requests get no answer at all, the error page opens over the screen, which keeps
 * what was typed, so that the investor can press again. `useOnePress` does this by itself.
 */
export async function asPress<Result>(work: () => Promise<Result>) {
  const press: Press = {screen: getHomeStack()?.open};
  underWay.add(press);
  return work().finally(() => underWay.delete(press));
}
