import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

export type Question = {title: string} & ({message: string} | {description: string});

/** Asks for confirmation before a deletion, and resolves with the answer. */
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
