import {useEffect} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {ContactSheet} from './ContactSheet';

type Props = {
  isOpen: boolean;
  showModal: (isOpen: boolean) => void;
  /** The investor agrees; what happens then is the screen's business. */
  verifyContact: () => void;
  isMobileContact: boolean;
  newContact: string;
};

/** Warns that the contact belongs to another account, which the service will link with this one. */
export function MergeAccountModal({isOpen, showModal, verifyContact, isMobileContact, newContact}: Props) {
  useEffect(() => {
    registrationEvents.mergeAccount.onLoad('Merge Account PV');
  }, []);

  function agree() {
    registrationEvents.mergeAccount.onClick('Merge Duplicate Accounts Click');
    verifyContact();
  }

  return (
    <ContactSheet
      isOpen={isOpen}
      onClose={() => showModal(false)}
      testID="bottomsheet-merge-contact"
      picture={imageAssets.addNominee}
      heading={`This ${isMobileContact ? 'mobile number' : 'email'} is already linked to a different account.`}
      before="Do you wish to link"
      contact={{id: newContact, isMobile: isMobileContact}}
      after="to your current kovantra account?"
      button={{label: 'I Understand & Continue', testID: 'button-merge-contact-continue', onPress: agree}}
    >
      <Point picture={imageAssets.mergeAccount1}>We will link your Kovantra account with this account.</Point>
      <Point picture={imageAssets.mergeAccount2}>
        No issue happens with investing. Your Demat account still works.
      </Point>
    </ContactSheet>
  );
}

const Point = ({picture, children}: {picture: ImageSourcePropType; children: string}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <Image source={picture} resizeMode="contain" style={{width: 40, height: 40}} />
    <View style={atomicStyles.flexOne}>
      <KvSize15Weight440 isParagraph color={TypographyColors.base}>
        {children}
      </KvSize15Weight440>
    </View>
  </View>
);
