/*
 * Holds the questions and answers of the plan introductions as plain data, in a table keyed by
 * template codes from FUND_TYPES. Each entry goes through ask, which puts the texts into the shape
 * of FaqItem; an answer that suits several plans is built once and placed in each of their lists.
 * In intros.ts the function intro picks a list by code and takes the type of its codes from the
 * keys of planFaqs, so a plan needs a list here before intro can describe it. Everything is
 * evaluated when the module loads, which is why ask and the shared entries stand above the table.
 */
import {FUND_TYPES} from '#/domain/offeringConstants';
import type {FaqItem} from '../faqItem';

/**
 * The conditional spread leaves the key explanation_two out when no points are given, since
 * spreading undefined adds nothing; an empty array is truthy and would be kept as an empty list.
 * An answer that ends in a colon leads into its points and needs them. Figures inside the texts
 * are typed by hand and depend on one another, so change them together: for the Tax Saver, 30% of
 * ₹1.5 lakh is ₹45,000, and the 4% cess of ₹1,800 on it makes the ₹46,800 that the answer gives.
 */
const ask = (question: string, explanation_one: string, explanation_two?: string[]): FaqItem => ({
  question,
  explanation_one,
  ...(explanation_two && {explanation_two}),
});

/**
 * Shared by the lists of FINANCIAL_FREEDOM and CROREPATI. Both hold this same object, so a new
 * wording reaches both plans at once, and code that changed the object at run time would change it
 * for both too. The three points are instructions in the order in which the user follows them, so
 * their order in the array matters. They quote the Wealth tab and the Replan action by their
 * labels; if either label changes in the app, nothing here fails to compile, and the text has to
 * be edited by hand.
 */
const changingTheGoal = ask('Can I change my goal later?', 'Yes, as often as your life asks for it:', [
  'Open the plan from the Wealth tab',
  'Tap Replan',
  'Change the amount or the years, and confirm the new plan',
]);

/**
 * Shared by SPROUTEL, BROOKLING, ALA_CARTE and CASH_MANAGEMENT. It must not be added to the ELSS
 * list, whose first answer states a lock-in of 3 years. FINANCIAL_FREEDOM, CROREPATI and
 * PRINCIPAL_PROTECTION say in words of their own that there is no lock-in, so a change of that
 * rule means editing those answers as well as this one, together with the lock-in shown by
 * planHighlights in intros.ts. The exit load is mentioned because freedom to withdraw does not
 * mean that a withdrawal costs nothing.
 */
const lockIn = ask(
  'Is there a lock-in?',
  'No. You can withdraw a part or all of your money at any time. Some funds charge an exit load in the first months; you see it, and the tax, before you confirm.',
);

/**
 * Shared by LIQUID and CASH_MANAGEMENT, the two lists that answer how fast money comes back; the
 * other plans give no time for it. The answer says "usually" and refers to the date shown before
 * confirming, so the text stays true when a particular withdrawal takes longer. Keep that
 * reference if the number of days is edited. No points are passed, so the entry has no
 * explanation_two key at all, and a reader of the list has to allow for its absence.
 */
const payout = ask(
  'How soon does a withdrawal reach my bank account?',
  'Usually within one or two working days. You see the expected date before you confirm.',
);

/** The questions of a plan's introduction, by the code of its template. */
export const planFaqs = {
  [FUND_TYPES.FINANCIAL_FREEDOM]: [
    ask(
      'What is Dunmere?',
      'A plan for the years in which you no longer work for money. You tell us how much you will need and when; we work out the monthly investment and choose the funds.',
    ),
    ask(
      'What makes it different from other retirement plans?',
      'It is built around you, and your money stays yours:',
      [
        'The portfolio fits your stage of life',
        'It is reviewed every quarter',
        'There is no lock-in and no compulsory annuity',
        'Withdrawals are planned to keep tax and exit loads low',
      ],
    ),
    changingTheGoal,
    ask(
      'What if I need the money in an emergency?',
      'You can withdraw at any time. It is better to keep an Emergency Fund beside this plan, so that a hard month does not set back your retirement.',
    ),
    ask(
      "Does the plan cover my family's needs?",
      "Count your household's expenses, not only your own, when you set the goal. Large needs with a date, such as a child's college, are better kept in a plan of their own.",
    ),
  ],
  [FUND_TYPES.CROREPATI]: [
    ask('Why should I choose Talvio?', 'It turns a large number into a monthly habit:', [
      'A monthly amount worked out for your timeline',
      'Funds chosen by research, and reviewed every quarter',
      'Progress that you can follow at any time',
    ]),
    ask(
      'How much do I need to invest?',
      'That depends on the years you give it and on what you have saved already. Enter both, and the plan shows the monthly amount before you commit to anything.',
    ),
    ask(
      'When can I withdraw my money?',
      'Whenever you like: there is no lock-in. An early withdrawal moves your goal further away, and an exit load or tax may apply.',
    ),
    changingTheGoal,
  ],
  [FUND_TYPES.LIFESTYLE_GOALS]: [
    ask(
      'Why plan ahead instead of taking a loan?',
      'With a loan you pay interest; with a plan you earn returns. Take a car of ₹10 lakh. A five-year loan at 9% costs about ₹20,800 a month, ₹12.5 lakh in all. Investing for five years at an assumed 8% takes about ₹13,600 a month, ₹8.2 lakh in all. Returns are not guaranteed, and prices may rise meanwhile.',
    ),
    ask(
      'Can I use this plan to close an existing loan?',
      'Yes. Make the outstanding amount your goal. If the loan costs more than your investments are likely to earn, as credit card debt does, repay it first.',
    ),
    ask(
      'What if my goal is less than a year away?',
      'That is too short for a portfolio to recover from a fall. Cash Management or the Short Term Portfolio suits such money better.',
    ),
    ask(
      'Can I plan for several vacations at once?',
      'Yes. Create a plan for each, with its own name, amount and date, and follow them separately.',
    ),
  ],
  [FUND_TYPES.SPROUTEL]: [
    ask(
      "Do I need an account in my child's name?",
      'No. You can invest from your own account and name the plan after your child.',
    ),
    ask(
      'Is ₹1 Crore guaranteed?',
      'No. Mutual funds move with the markets. We review the plan every quarter and tell you if it needs more money or more time.',
    ),
    ask(
      'Is there a minimum amount?',
      'The plan has no minimum of its own. We recommend a monthly amount, and you can start with less and raise it later.',
    ),
    lockIn,
  ],
  [FUND_TYPES.INDIAN_EDUCATION]: [
    ask(
      "What is the best way to save for my child's college?",
      'Start early, invest every month, and aim for what college will cost then rather than today. Equity funds help you keep up with rising fees; as admission nears, move to safer funds.',
    ),
  ],
  [FUND_TYPES.BROOKLING]: [
    ask(
      'What is Brookling?',
      "A plan for your child's higher education and other pursuits. It estimates what they will cost when your child is 17, and the SIP that gets you there.",
    ),
    ask(
      'How is it different from other child plans?',
      'It is an investment plan, with no insurance bundled in:',
      [
        'Goal amounts researched for three kinds of college',
        'Funds chosen to beat education inflation',
        'Less equity as the goal comes near',
        'Withdrawals at any time',
      ],
    ),
    lockIn,
    ask(
      'Can I set a goal amount of my own?',
      'Yes. If none of the three recommended goals fits, enter your own amount of ₹10 lakh or more.',
    ),
    ask(
      'Do I have to invest the recommended SIP?',
      'No. Start with what you can afford. The plan shows whether you are on track, and you can add to it later.',
    ),
  ],
  [FUND_TYPES.PRINCIPAL_PROTECTION]: [
    ask(
      'What is Principal Protection and Growth?',
      'A plan that keeps your principal in low-risk money market funds and invests only its returns in equity. It aims to protect the principal, but no mutual fund can guarantee it.',
    ),
    ask('How does it work?', 'You invest once, and the rest is automatic:', [
      'Your principal goes into money market funds',
      'Every month its expected returns move to index funds',
      'The index funds compound while the principal stays parked',
    ]),
    ask('What are the benefits?', 'It combines stability with growth:', [
      'Your principal is kept out of the stock market',
      'Its returns can grow faster than in a fixed deposit',
      'Tax is due only on gains that are realised',
      'There is no lock-in',
    ]),
    ask(
      'How is it taxed?',
      'Each monthly transfer and each withdrawal is a sale of units, and only the gain in it is taxed. Gains from money market funds are added to your income; gains from index funds are taxed as equity.',
    ),
    ask(
      'Can I withdraw at any time?',
      'Yes, from the principal and from the index funds. The plan has no penalty for withdrawing.',
    ),
    ask(
      'Why is the minimum ₹5 lakh?',
      'Funds ask for a minimum amount in each transfer. The monthly returns of a smaller principal would not reach it.',
    ),
    ask(
      'Can I withdraw only a part?',
      'Yes. A smaller principal earns less, so the monthly transfer may need to be lowered too.',
    ),
    ask(
      'Can I change the monthly transfer amount?',
      'It is worked out from your principal, so that only returns are moved. Contact us if you would like to change it.',
    ),
    ask('Can I invest more than once?', 'Yes. Each one-time investment gets a monthly transfer of its own.'),
  ],
  [FUND_TYPES.ALA_CARTE]: [
    ask(
      'How is it different from the other plans?',
      'It has no target amount and no end date. Use it to build wealth for 7 years or more, for one need or for many, with a growth strategy that fits your risk profile.',
    ),
    lockIn,
    ask(
      'What growth can I expect?',
      'Historically the portfolio has grown by 10-12% a year over long periods. Single years can be much better or worse, and past growth is no promise for the future.',
    ),
  ],
  [FUND_TYPES.DEBT]: [
    ask(
      'What is the Short Term Portfolio?',
      'A selection of debt funds for money that you will need within a few years. It aims to keep pace with inflation without the swings of the stock market.',
    ),
    ask(
      'How long should I stay invested?',
      'One to five years. For a shorter time choose Cash Management; for a longer one, the Long Term Portfolio.',
    ),
    ask(
      'How does it compare with a fixed deposit?',
      'You can add or withdraw any amount at any time, and pay tax only when you withdraw. Unlike the interest of a deposit, the return is not fixed.',
    ),
  ],
  [FUND_TYPES.LIQUID]: [
    ask(
      'How much should I keep in my emergency fund?',
      'About four months of your salary. Keep more if your income varies or many people depend on it.',
    ),
    ask(
      'How safe is my money?',
      'It goes into liquid funds, which lend for short periods to the government and to highly rated companies. They are among the least risky mutual funds, though not free of risk.',
    ),
    payout,
  ],
  [FUND_TYPES.CASH_MANAGEMENT]: [
    ask(
      'How does it compare with a fixed deposit or a savings account?',
      'It has usually earned more than a savings account, and unlike a deposit it needs no tenure fixed in advance. The return is not guaranteed.',
    ),
    lockIn,
    payout,
  ],
  [FUND_TYPES.ELSS]: [
    ask(
      'How does it compare with other ways to save tax?',
      'Its lock-in of 3 years is the shortest under Section 80C: a tax-saving deposit has 5 years and PPF has 15. It invests in equity, so it can grow faster, and can also fall.',
    ),
    ask(
      'How much tax can I save?',
      'Under the old tax regime you can deduct up to ₹1.5 lakh a year from your taxable income. In the 30% bracket that saves up to ₹46,800.',
    ),
    ask(
      'How do I claim the benefit?',
      'Give your statement to your employer, or keep it for your tax return:',
      [
        'Open your Profile',
        'Under Statements, tap Tax Saving (ELSS) Statement',
        'Choose the financial year, and download the statement from the e-mail that we send you',
      ],
    ),
  ],
};
