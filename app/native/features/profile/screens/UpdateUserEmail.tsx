import {ChangeLoginContact} from '../login/ChangeLoginContact';

const EMAIL_INPUT_ID = 'textinput-email';
const SUBMIT_BUTTON_ID = 'button-submit-email';

export const UpdateUserEmail = () => (
  <ChangeLoginContact isMobile={false} inputID={EMAIL_INPUT_ID} buttonID={SUBMIT_BUTTON_ID} />
);
