import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView, sharePicture} from '#/platform/share';
import {pause} from '#/services/poll';
import {useOnePress} from '#/state/useGuard';
import {financialPlanEvents} from '../events';

/** Milliseconds for redrawing the page before it is captured. */
const REDRAWING = 10;
const MESSAGE = 'Hey, I just took a financial plan with Kovantra! Check out the plan here';

async function share(area: RefObject<View | null>) {
  await pause(REDRAWING);
  if (await sharePicture(await captureView(area), MESSAGE))
    financialPlanEvents.onClick.financialPlanScreenShotSharedEvent({sharing_context: 'financial plan'});
}

/** Returns a function that shares the area, and whether it is being captured. If that fails, nothing else happens. */
export const useSharePlan = (area: RefObject<View | null>) => useOnePress(() => share(area).catch(() => {}));
