import {screen} from '#/components/screen';

// In a module apart from the stack that shows them, so that the start can load the one that comes next.
export const AppWrapper = screen(() => import('./AppWrapper').then(m => m.AppWrapper));
export const AppIntro = screen(() => import('./screens/AppIntro').then(m => m.AppIntro));
