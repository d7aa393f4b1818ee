import type {FaqItem} from '#/features/planner/faqItem';
import {FAQ_PAGE} from '#/services/config';

/** A link that shows one of our pages inside the app. */
export const inAppWebLink = (address: string) => `kovantra://web?uri=${encodeURIComponent(address)}`;

export const VIEW_ALL_FAQ_URL = inAppWebLink(FAQ_PAGE);

/** About the advisory plan, for those who hold nothing with us yet. */
export const PRICING_PLANS_FAQ: FaqItem[] = [
  {
    question: 'What does the fee pay for?',
    explanation_one: [
      'One fee covers all of this:',
      '',
      '1. Expert advice, with a personalised portfolio and unbiased fund recommendations',
      '2. Monitoring of your funds, and a recommendation when it is time to exit one',
      '3. Investing and withdrawing online',
      '4. Financial planning online',
      '5. Plans for each of your goals',
      '6. Customer support, every day during working hours',
    ].join('\n'),
  },
  {
    question: 'How is Kovantra different from platforms that charge no fee?',
    explanation_one: [
      'A free platform carries out your orders and leaves the decisions to you. We help you make them:',
      '',
      '• Which funds to buy, and how much of each',
      '• When to stay invested, and when to move on',
      '• How to withdraw with the least tax and exit load',
    ].join('\n'),
  },
  {
    question: 'Why are direct funds not offered for free?',
    explanation_one:
      'Direct funds pay us no commission. Your fee is all that we earn from them, and it pays for the research, advice and support behind your portfolio.\n\nIf you would rather pay no fee, you can invest in regular funds.',
  },
];

/** The same, for those who do. */
export const PRICING_PLANS_FAQ_EXISTING_CLIENTS: FaqItem[] = [
  {
    question: 'What happens to my existing investments?',
    explanation_one: [
      'They stay as they are.',
      '',
      '• Your portfolio review can help you exit regular funds over time',
      '• Once you subscribe, new investments go into direct funds only',
      '• You can still withdraw from your regular funds',
    ].join('\n'),
  },
  {
    question: 'Can I withdraw my existing investments in regular funds?',
    explanation_one:
      'Yes, at any time.\n\nAn exit load and tax on capital gains may apply, so check both before you confirm a withdrawal.',
  },
  {
    question: 'Can I switch back to my previous plan?',
    explanation_one:
      'Not at present.\n\nIf the plan does not suit you, please contact our support team and we will look at your options with you.',
  },
];
