import {TransactionTimeline} from '#/features/transactions/components/TransactionTimeline';

const STEPS = [
  {message: 'Money transfer requested', completed: true, date: '2023-04-18', currentStep: false},
  {message: 'Confirmed by Bank', completed: true, date: '2023-04-18', currentStep: true},
  {message: 'Sent to MF companies', completed: false, date: '2023-04-18', currentStep: false},
  {message: 'Confirmed by MF companies', completed: false, date: '2023-04-19', currentStep: false},
];

export const TransactionTimelineDemo = () => (
  <TransactionTimeline heading="Transaction Status" timelines={STEPS} />
);
