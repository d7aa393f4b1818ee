import {useNavigation} from '@react-navigation/native';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {openExternalLink} from '#/services/analytics/urls';
import {CUSTOMER_CARE_PHONE_NUMBER} from '#/services/config';
import {useOnePress} from '#/state/useGuard';
import type {Block} from '../records';
import {prepareWayOut} from '../unblock';
import {NoteSheet} from './NoteSheet';

type Props = {block: Block; isOpen: boolean; handleModalClose: () => void};

/** Explains why an investor can't act yet, and leads to the screen where that can be changed. */
export function BlockInfoModal({block, isOpen, handleModalClose}: Props) {
  const navigation = useNavigation();
  const {title, reason, cta} = block.displayOptions;
  const [goOn, isBusy] = useOnePress(async isCurrent => {
    const wayOut = await prepareWayOut(block);
    handleModalClose();
    if (wayOut && isCurrent()) navigation.dispatch(wayOut);
  });
  function callCustomerCare() {
    openExternalLink(`tel:${CUSTOMER_CARE_PHONE_NUMBER}`);
    handleModalClose();
  }
  return (
    <NoteSheet
      open={isOpen}
      onDismiss={handleModalClose}
      title={title}
      text={reason === title ? undefined : reason}
      footer={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: cta,
              variant: block.redirectTo ? 'primary' : 'tertiaryLight',
              isLoading: isBusy,
              onPress: () => goOn(),
            },
            {
              label: 'Reach Customer Care',
              variant: 'tertiaryWhite',
              hide: !!block.redirectTo,
              onPress: callCustomerCare,
            },
          ]}
        />
      }
    />
  );
}
