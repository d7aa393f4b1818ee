/*
 * Shared steps for the subscription walks: pressing buttons, answering inside the portal's frame,
 * signing the agreement and drawing a signature.
 */
import {button} from './profile';
import {type Page, visible} from './walk';

export const press = (page: Page, name: string) => button(page, name).filter({visible: true}).click();
export const onPage = (page: Page, name: string) =>
  page.frameLocator('iframe').getByText(name, {exact: true}).click();

/** Leaves the portal by the cross, or as told. */
export async function signAgreement(page: Page, answer = 'Succeed', leave = () => press(page, 'Close')) {
  await press(page, 'E-Sign Now');
  await onPage(page, answer);
  await page.frameLocator('iframe').getByText('You can close this page.').waitFor();
  await leave();
}

export async function drawAndSubmit(page: Page) {
  const pad = visible(page, 'signature-pad');
  await pad.hover({position: {x: 150, y: 200}});
  await page.mouse.down();
  // Moves with the button held, so these points, counted from the pad's upper left corner, become
  // one stroke. It ends before Submit is pressed.
  for (const [x, y] of [
    [90, 170],
    [170, 140],
    [100, 90],
    [160, 40],
  ] as const)
    await pad.hover({position: {x, y}});
  await page.mouse.up();
  await press(page, 'Submit');
}
