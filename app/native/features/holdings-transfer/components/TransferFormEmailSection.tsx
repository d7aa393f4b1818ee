import {useIsFocused} from '@react-navigation/native';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {UpdateOrAddSuccessModal} from '#/components/primary/vantile/sheets/UpdateOrAddSuccessModal';
import {wealthActions} from '#/features/portfolio/wealth/wealthSlice';
import {openInbox} from '#/platform/mail';
import {useAppDispatch, useAppSelector} from '#/state/store';

const TITLE = 'Transfer forms sent!';

/** Confirms that a transfer request was accepted. Two screens contain it, so only the one in front shows it. */
export function TransferFormEmailSection() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(state => state.wealth.isEmailModalShow);
  const isFocused = useIsFocused();
  return (
    <KvBottomSheet
      open={isDue && isFocused}
      onDismiss={() => dispatch(wealthActions.setEmailModal())}
      testID="bottomsheet-transfer-forms-sent"
      label={TITLE}
    >
      <UpdateOrAddSuccessModal
        title={TITLE}
        description="You will receive an email from Kovantra with a form attached. Please print out this form, sign it, and email it back to us."
        ctaTxt="Open Email"
        ctaClick={() => openInbox()}
        testID="modal-transfer-forms-sent"
      />
    </KvBottomSheet>
  );
}
