import {useEffect} from 'react';
import {imageAssets} from '#/components/imageAssets';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {ContactSheet} from './ContactSheet';

type Props = {
  isOpen: boolean;
  showModal: (isOpen: boolean) => void;
  chooseContactHandler: () => void;
  isMobileContact: boolean;
  newContact: string;
};

/** Warns that the investor will log in with another contact from now on. */
export function ChooseContactModal({
  isOpen,
  showModal,
  chooseContactHandler,
  isMobileContact,
  newContact,
}: Props) {
  useEffect(() => {
    const credential_type = isMobileContact ? 'mobile' : 'email';
    registrationEvents.chooseContact.onLoad('Credential Confirmation PV', {credential_type});
  }, [isMobileContact]);

  return (
    <ContactSheet
      isOpen={isOpen}
      onClose={() => showModal(false)}
      testID="bottomsheet-choose-contact"
      picture={imageAssets.updateContact}
      heading={`Your ${isMobileContact ? 'mobile number' : 'email'} will be updated`}
      before="The next time you log in, you will have to use"
      contact={{id: newContact, isMobile: isMobileContact}}
      after="to log in to your Kovantra account."
      button={{
        label: 'I Understand, Continue',
        testID: 'button-contact-continue',
        onPress: chooseContactHandler,
      }}
    />
  );
}
