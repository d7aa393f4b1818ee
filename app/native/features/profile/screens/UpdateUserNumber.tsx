import {ChangeLoginContact} from '../login/ChangeLoginContact';

export const MOBILE_INPUT_ID = 'textinput-mobile';
export const SUBMIT_BUTTON_ID = 'button-mobile-submit';

export const UpdateUserNumber = () => (
  <ChangeLoginContact isMobile inputID={MOBILE_INPUT_ID} buttonID={SUBMIT_BUTTON_ID} />
);
