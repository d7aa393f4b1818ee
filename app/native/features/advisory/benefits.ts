/** Background and number of a benefit's badge; ten pairs, over and over. */
const badges = [
  ['#FAF1FD', '#B95BE1'],
  ['#ECF6F8', '#36A1BF'],
  ['#FDF2F2', '#EC6567'],
  ['#EFFBF1', '#4ABA51'],
  ['#F3F2F7', '#6F64B9'],
  ['#F6F0EE', '#826E65'],
  ['#F9F0F5', '#C8659E'],
  ['#FDF6E2', '#B28E1F'],
  ['#EFF5FB', '#598FC9'],
  ['#EDF8F3', '#4DB27C'],
] as const;
const FIRST_NUMBER = '#C271E5';

const benefits = [
  [
    'Unbiased fund recommendations',
    'We use a rule-based algorithm to rank the entire universe of mutual funds and then recommend 22 funds in 14 curated categories. No fund house can pay for a place on the list.',
  ],
  [
    'Personalised portfolio construction',
    'Your portfolio is put together for you: from your goals, the time you have until each of them, and the risk that you are comfortable with.',
  ],
  [
    'Continuous fund monitoring & exit alerts',
    'We keep an eye on every fund that you hold. When one of them no longer deserves its place, we tell you and suggest where to move the money.',
  ],
  [
    'Comprehensive financial planning & goals',
    'Plan for retirement, education, a home and anything else in one place. You see what each goal will cost, and what to invest every month to reach it.',
  ],
  [
    'Tidewise™ algorithm to save tax',
    'When you withdraw, Tidewise™ picks the units that cost you the least in taxes and exit loads. You keep more of what you have earned.',
  ],
  [
    'Convenient investing in 2000+ mutual funds',
    'Choose from more than 2000 funds of all the large fund houses, and invest once or every month in a few taps. There is no paperwork.',
  ],
  [
    'Detailed fund fact sheets with Kovantra opinion',
    'Every fund has a fact sheet with its returns, costs and holdings. Our opinion beside it tells you in plain words whether to invest, hold or exit.',
  ],
  [
    'Risk Profiling',
    'A few questions show how much risk suits you. All our recommendations follow from the answer, and you can take the questions again at any time.',
  ],
  [
    'Right mix of equity, debt, gold and US equity.',
    'Asset classes do well at different times. We spread your money over them in the proportions that fit your goals, and help you to restore the mix when markets move.',
  ],
  [
    'Right number of funds',
    'Too many funds make a portfolio hard to follow without making it safer. We recommend only as many as you need.',
  ],
  [
    'Algorithmic prompts for better investing',
    'Small nudges at the right time: to raise your SIP, to repair one with weak funds, or to put idle money to work.',
  ],
  [
    'Capital gain reports for tax filling',
    'Download your capital gains of any financial year, ready for your tax return or your accountant.',
  ],
  [
    'Track all investments, insurance & loans',
    'Add stocks, deposits, provident funds, property, policies and loans, and see your whole net worth at a glance.',
  ],
  [
    'Transfer fund portfolios to Kovantra',
    'Bring the mutual funds that you hold elsewhere to Kovantra without selling them. Nothing changes about your units or the taxes on them.',
  ],
  [
    'Resident Indian, NRI & OCI account',
    'Invest from India or from abroad. We guide you through the documents that your kind of account needs.',
  ],
  [
    'Customer support available: 8am to 8pm, 7 days a week',
    'Talk to a person by phone, chat or e-mail, on weekends as well.',
  ],
  [
    'Family accounts with unlimited members',
    'Add your spouse, children and parents, and look after everybody’s investments with one login.',
  ],
  [
    'Multiple accounts per investor',
    'Keep money for different purposes apart in accounts of their own, each with its own bank account and nominees.',
  ],
  ['Joint accounts', 'Invest together with up to two more holders, and decide who has to approve an order.'],
  [
    'Minor accounts',
    'Open an account in your child’s name and start early. You manage it as the guardian until your child turns 18.',
  ],
  [
    'Family wealth tracking',
    'See what the family owns together and what belongs to whom. Every figure can be read by member, plan or product.',
  ],
  [
    'Family financial plan',
    'One plan for the whole household: with everybody’s incomes, savings and goals, and a monthly investment that you can afford.',
  ],
] as const;

/** What investors get with every plan, with the colours of each number's badge. */
export const KOVANTRA_BENEFITS = benefits.map(([title, description], index) => {
  const [indexBg, colour] = badges[index % badges.length] ?? badges[0];
  return {title, description, indexBg, indexFontColor: index ? colour : FIRST_NUMBER};
});
