import {ChangeLoginContact} from '../login/ChangeLoginContact';

const MOBILE_INPUT_ID = 'textinput-mobile';
const SUBMIT_BUTTON_ID = 'button-mobile-submit';

export const UpdateUserNumber = () => (
  <ChangeLoginContact isMobile inputID={MOBILE_INPUT_ID} buttonID={SUBMIT_BUTTON_ID} />
);
