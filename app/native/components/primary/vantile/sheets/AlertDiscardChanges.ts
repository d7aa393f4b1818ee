import {KvAlert} from './KvAlert';

/** Asks before typed text is lost; true lets it go. */
export const AlertDiscardChanges = () =>
  new Promise<boolean>(answer =>
    KvAlert({
      title: 'Your changes are not saved.',
      message: 'Are you sure you want to go back?',
      rejectText: 'No',
      handleReject: () => answer(false),
      acceptText: 'Yes',
      handleAccept: () => answer(true),
    }),
  );
