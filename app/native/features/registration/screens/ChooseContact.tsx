import {useRef, useState} from 'react';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useRead} from '#/state/store';
import {ContactChoice} from '../components/ContactChoice';
import {isContactTaken, type NewContact} from '../contactRequests';
import {useNextStep} from '../hooks/useNextStep';
import {signUpActions} from '../slice';
import {
  getKycEmailContact,
  getKycMobileContact,
  hasMultipleEmailContact,
  hasMultipleMobileContact,
} from '../status';

const {setEmailContactSelected, setEmailPresentAlready, setMobileContactSelected, setMobilePresentAlready} =
  signUpActions;

/** The PAN is known by another contact than the login is: the investor chooses the one to keep. */
export function ChooseContact() {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const conflict = useRead(getConflict);
  // The contact that was settled last stays on the screen while the next step opens.
  const [shown, setShown] = useState(conflict ?? 'email');
  if (conflict && conflict !== shown) setShown(conflict);

  const checks = useRef<Promise<unknown>>(Promise.resolve());

  async function checkOwner(contact: NewContact) {
    if (await isContactTaken(contact))
      dispatch(contact.isMobile ? setMobilePresentAlready(true) : setEmailPresentAlready(true));
  }

  useOnMount(() => {
    registrationEvents.chooseContact.onLoad('Credential Conflict PV', {credential_type: shown});
    const {isMobilePresentAlready, isEmailPresentAlready} = getState().signUp;
    const hasMobileConflict = hasMultipleMobileContact();
    const hasEmailConflict = hasMultipleEmailContact();
    checks.current = Promise.all([
      hasMobileConflict && checkOwner({id: getKycMobileContact() ?? '', isMobile: true}),
      hasEmailConflict && checkOwner({id: getKycEmailContact() ?? '', isMobile: false}),
    ]);
    if (!isMobilePresentAlready || !isEmailPresentAlready) return;
    // Both belong to other accounts, as was found before: there is nothing to choose.
    if (hasMobileConflict) dispatch(setMobileContactSelected(true));
    if (hasEmailConflict) dispatch(setEmailContactSelected(true));
    openNextStep();
  });

  return <ContactChoice key={shown} isMobile={shown === 'mobile'} waitForOwners={() => checks.current} />;
}

function getConflict() {
  if (hasMultipleMobileContact()) return 'mobile';
  return hasMultipleEmailContact() ? 'email' : undefined;
}
