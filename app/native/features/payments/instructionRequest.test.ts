import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {buildInstructionRequest, type InstructionInput} from './instructionRequest';
import {initPaymentData} from './paymentForm';

const TODAY = '2024-03-19T18:30:00.000Z';
const FIRST = '2024-03-20T18:30:00.000Z';
const EARLIEST = '2024-03-22T18:30:00.000Z';
const CHOSEN = '2024-03-30T18:30:00.000Z';
const SECOND = '2024-05-04T18:30:00.000Z';

beforeAll(() => jest.useFakeTimers({now: new Date('2024-03-20T17:00:00Z')}));
afterAll(() => jest.useRealTimers());

const formOf = (instructionType: string, paymentType: string, more: object = {}, keepsStepUpDay = false) =>
  initPaymentData(
    {
      instructionType,
      amount: 5000,
      fundType: 'ala_carte',
      formType: 'one_click',
      duration: 13,
      funds: [
        {id: 35, amount: 3000},
        {id: 7, amount: 2000},
      ],
      instructionForm: {
        min_one_time_date: EARLIEST,
        first_sip_installment_via_pg_defaults: {start_date: FIRST},
      },
      ...more,
    } as unknown as InvestmentInstructionForm,
    {
      today: TODAY,
      isSIP: instructionType === 'recurring',
      paymentType,
      isFirstPaidToday: false,
      stepUp: 10,
      keepsStepUpDay,
      nextSIPDate: paymentType === 'automatic' ? CHOSEN : SECOND,
      scheduleDate: CHOSEN,
      secondSIPDate: SECOND,
    },
  );

const requestOf = (
  form: InstructionInput['investmentInstructionForm'],
  more: Partial<InstructionInput> = {},
) => buildInstructionRequest({investmentInstructionForm: form, investor_id: 'member', ...more});

test.each([
  ['onetime', 'automatic', 'automatic', true, CHOSEN, undefined, CHOSEN],
  ['onetime', 'automatic', 'IMMEDIATE', true, TODAY, undefined, TODAY],
  ['onetime', 'IMMEDIATE', 'IMMEDIATE', true, TODAY, undefined, TODAY],
  ['onetime', 'IMMEDIATE', 'automatic', true, EARLIEST, undefined, EARLIEST],
  ['onetime', 'automatic', 'automatic', false, CHOSEN, undefined, CHOSEN],
  ['recurring', 'automatic', 'automatic', true, CHOSEN, undefined, CHOSEN],
  ['recurring', 'automatic', 'IMMEDIATE', true, FIRST, SECOND, FIRST],
  ['recurring', 'IMMEDIATE', 'IMMEDIATE', false, FIRST, SECOND, FIRST],
])(
  '%s, meant as %s and paid as %s (all ways: %s), starts on its day',
  (type, meant, paymentType, isAllPayModeAllowed, ...dates) => {
    const {instruction} = requestOf({...formOf(type, meant), paymentType}, {isAllPayModeAllowed});
    expect([
      instruction.start_date,
      instruction.sip_start_date,
      instruction.funds_splits[0]?.start_date,
    ]).toEqual(dates);
    expect(instruction.payment_type).toBe(paymentType.toLowerCase());
  },
);

test('a new SIP names its funds in order, and ends eleven Indian months later', () => {
  expect(requestOf(formOf('recurring', 'automatic'))).toStrictEqual({
    investor_id: 'member',
    offering: 'ala_carte',
    offering_template_code: 'ala_carte',
    type: 'invest',
    id: '',
    instruction: {
      nominee_compliance_otp: {},
      investment_otp: {},
      is_bse_sip: false,
      form_type: 'one_click',
      installments: 13,
      start_date: CHOSEN,
      payment_type: 'automatic',
      frequency: 'MONTHLY',
      annual_investment_increment_rate: 0.1,
      funds_splits: [
        {
          start_date: CHOSEN,
          end_date: '2025-02-27T18:30:00.000Z',
          amount: 5000,
          funds_split: [
            {fund_scheme: 7, amount: 2000},
            {fund_scheme: 35, amount: 3000},
          ],
        },
      ],
    },
  });
});

test('a way to pay that doesn’t fit the chosen dates orders nothing', () => {
  const form = {...formOf('recurring', 'IMMEDIATE'), paymentType: 'automatic'};
  expect(() => requestOf(form)).toThrow('doesn’t fit');
});

const change = {instructionId: 'old'};

test.each([
  ['a year’s SIP has no step-up', 'recurring', {duration: 12}, {}, {annual_investment_increment_rate: 0}],
  [
    'nor has a single investment',
    'onetime',
    {},
    {},
    {annual_investment_increment_rate: 0, installments: 1, frequency: 'ONE_TIME'},
  ],
  [
    'a new recommendation is named',
    'recurring',
    {},
    {updateRecommendation: true},
    {intent: 'change_portfolio'},
  ],
  [
    'the financial plan comes before it',
    'recurring',
    {},
    {updateRecommendation: true, isFinancialPlanInstruction: true},
    {intent: 'financial_plan'},
  ],
])('%s', (_, type, form, input, sent) => {
  expect(requestOf(formOf(type, 'automatic', form), input).instruction).toMatchObject(sent);
});

test.each([true, false])('a changed SIP keeps its anniversary as the last step says: %s', keeps => {
  const form = formOf('recurring', 'automatic', {}, keeps);
  expect(requestOf(form, change).instruction.retain_stepup_date).toBe(keeps);
  expect(requestOf(form).instruction).not.toHaveProperty('retain_stepup_date');
});
