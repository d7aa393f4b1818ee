import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView, sharePicture} from '#/platform/share';
import {pause} from '#/services/poll';
import {useOnePress} from '#/state/useGuard';
import {financialPlanEvents} from '../events';

/** Milliseconds in which the page is drawn for its picture. */
const REDRAWING = 10;
const MESSAGE = 'Hey, I just took a financial plan with Kovantra! Check out the plan here';

async function share(area: RefObject<View | null>) {
  await pause(REDRAWING);
  if (await sharePicture(await captureView(area), MESSAGE))
    financialPlanEvents.onClick.financialPlanScreenShotSharedEvent({sharing_context: 'financial plan'});
}

/** Gives the press, and whether the area is being captured. A failure only ends that. */
export const useSharePlan = (area: RefObject<View | null>) => useOnePress(() => share(area).catch(() => {}));
