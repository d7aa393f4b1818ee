import type {FaqItem} from '#/features/planner/faqItem';

export const INSURANCE_FAQS: FaqItem[] = [
  {
    question: 'What is a super top-up health insurance plan?',
    explanation_one:
      'It pays your hospital bills once their total for the year has passed a set amount, called the deductible. A cover of ₹10 lakh sounds like a lot, but one major surgery or a long stay in intensive care can cost more. A super top-up covers the rest for a much smaller premium than a larger base plan would.',
  },
  {
    question: 'Do I need a super top-up if my employer insures me?',
    explanation_one:
      'An employer’s cover is often just a few lakhs, shared by the whole family. Whatever a treatment costs beyond that comes out of your savings, unless a super top-up pays it.\n\nSay your base cover is ₹10 lakh and the bill is ₹18 lakh. The base cover pays ₹10 lakh, which also meets the deductible, and the super top-up pays the other ₹8 lakh.',
  },
  {
    question: 'How much super top-up should I take?',
    explanation_one:
      'Count only the cover that is your own. An employer’s plan ends on the day you leave or retire, and new cover is dearer and harder to get as you grow older. Choose an amount that would see your family through a major illness even between two jobs.',
  },
];
