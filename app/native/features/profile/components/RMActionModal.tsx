import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {ModalWithAction} from '#/components/primary/vantile/sheets/ModalWithAction';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {RmActionType} from '../changeRequests/managerApi';
import {documentDownloadActions} from '../documentDownloadSlice';

type Props = {
  /** The order that the customer's own app would have sent. */
  payload?: object | null;
  investorId?: string | null;
  type: RmActionType;
  isRMActionModal: boolean;
  setRMActionModal: (isOpen: boolean) => void;
  /** An exchange takes orders from the customer alone. */
  isNSEorBSE?: boolean;
};

const {createChangeRequestByRM} = documentDownloadActions;

/** Turns a relationship manager's order into a request for the customer's approval. */
export function RMActionModal({
  payload,
  investorId,
  type,
  isRMActionModal,
  setRMActionModal,
  isNSEorBSE,
}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const close = () => setRMActionModal(false);

  const [send, isSending] = useOnePress(async isCurrent => {
    // A sheet that slides away can still be pressed.
    if (!isRMActionModal || !payload || !investorId) return;
    const result = await dispatch(createChangeRequestByRM({data: payload, investorId, method: 'POST', type}));
    close();
    if (!isCurrent() || !createChangeRequestByRM.fulfilled.match(result)) return;
    const {message: title} = result.payload.data;
    KvAlert({title, message: '', handleAccept: () => navigation.navigate('home')});
  });

  return (
    <ModalWithAction
      openModal={isRMActionModal}
      handleOnDismiss={close}
      heading={isNSEorBSE ? 'RM action not allowed' : 'Send RM change request approval to customer?'}
      description=""
      actionButtonText={isNSEorBSE ? 'Close' : 'Continue'}
      actionButtonTestID={`rm-change-request-creation-${type}`}
      handleActionButton={isNSEorBSE ? close : send}
      isLoading={isSending}
    />
  );
}
