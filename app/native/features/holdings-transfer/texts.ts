import {ARN_TRANSFER_FORM, PAN_CARD} from '#/domain/accountConstants';

// Texts for the card on the wealth screen, by the progress of the transfer
export const initialCtaLabel = 'Start Moving';
export const initialDescription =
  'Get timely advice, asset rebalancing, and more by transferring your external investments to Kovantra';
export const uploadDocumentsCtaLabel = 'Upload documents';
export const uploadDocumentsDescription = 'We need a signed copy of transfer form(s) and your PAN card.';
export const completionDescription = 'We have received the documents sent by you and are processing them.';
export const completionCtaLabel = 'Expected completion by ';

export const whyFundsNotMovableAnswer =
  'Folios that are attached to a DEMAT account may not be transferable. If you invested through a DEMAT account, with Zerodha for example, those investments may not move by this process.';

export const uploadDocumentsData = [
  {
    id: ARN_TRANSFER_FORM,
    title: 'Transfer form',
    description:
      'Please print, sign, and scan the forms we emailed to <email_id>. Upload them here as a single ZIP file.',
    ctaLabel: 'Upload',
  },
  {
    id: PAN_CARD,
    title: 'Pan card',
    description: 'Take a photocopy of your PAN card, sign and upload it as PDF/PNG/JPG.',
    ctaLabel: 'Upload',
  },
] as const;

export type TransferDocument = (typeof uploadDocumentsData)[number];

export type FaqEntry = {question: string; answer: string};

export const faqData: FaqEntry[] = [
  {
    question: 'What is ARN Transfer?',
    answer:
      'An ARN transfer moves your mutual fund investments from other platforms to Kovantra, so that all your investments are managed in one place.',
  },
  {
    question: 'Why should I transfer my investments to Kovantra?',
    answer:
      'Your portfolio is managed as a whole, you get our advisory services, and you track all your investments in one dashboard.',
  },
  {
    question: 'Is there any cost involved in transferring my investments?',
    answer: 'No, the transfer is free. Kovantra charges nothing for it.',
  },
  {
    question: 'How does the ARN transfer process work?',
    answer:
      'It takes two steps:\n\n1. Request the transfer in the app, and we email you the forms.\n2. Complete the forms and return them by email or courier.',
  },
  {
    question: "Why can't I transfer some of my funds?",
    answer: 'Funds that are held in a DEMAT account are not eligible for this transfer.',
  },
  {
    question: 'Can I select specific funds to transfer?',
    answer: 'Yes. You can choose individual funds instead of moving all your investments at once.',
  },
  {
    question: 'How long does the transfer process take?',
    answer: 'It typically takes 7 to 14 business days from the day we receive your completed forms.',
  },
  {
    question: 'What happens after I click "Transfer to Kovantra"?',
    answer: 'The transfer forms arrive by email. Fill them in, sign them and return them to us.',
  },
  {
    question: 'How will I know if my transfer is successful?',
    answer:
      'We notify you at each stage. Once the transfer is complete, the investments show in your dashboard.',
  },
  {
    question: 'What if I need help during the transfer process?',
    answer: 'You can reach our customer support at any time through the help option in the app.',
  },
];
