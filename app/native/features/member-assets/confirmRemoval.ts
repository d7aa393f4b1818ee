import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

export type Question = {title: string} & ({message: string} | {description: string});

/** Asks before something is deleted; true lets it go. */
export const confirmRemoval = (question: Question) =>
  new Promise<boolean>(answer =>
    KvAlert({
      title: question.title,
      message: 'message' in question ? question.message : question.description,
      rejectText: 'No',
      handleReject: () => answer(false),
      acceptText: 'Yes',
      handleAccept: () => answer(true),
    }),
  );
