import {ChangeLoginContact} from '../login/ChangeLoginContact';

export const EMAIL_INPUT_ID = 'textinput-email';
export const SUBMIT_BUTTON_ID = 'button-submit-email';

export const UpdateUserEmail = () => (
  <ChangeLoginContact isMobile={false} inputID={EMAIL_INPUT_ID} buttonID={SUBMIT_BUTTON_ID} />
);
