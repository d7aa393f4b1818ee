import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

export const askToDiscard = (wish: 'go back' | 'go change the fund', handleAccept: () => void) =>
  KvAlert({
    title: 'Discard fund switch?',
    message: `Your fund switch will not be saved. Are you sure you want to ${wish}?`,
    rejectText: 'No',
    acceptText: 'Yes',
    handleAccept,
  });
