/*
 * Fixed answers for the steps of a payment: the instruction, the ways to pay, the start of a UPI
 * payment, its status and the mandate order. The transaction id, the VPA id and the payer address
 * are each written once and reused, so that links and ids taken from one answer lead to the next.
 */
import {SITE, uuid} from './records';

/**
 * `uuid` writes its number in hex, so 1402 shows up as 57a at both ends of the id.
 */
const TRANSACTION = uuid(1402);
/**
 * The approved account in `paymentDetailsMock` has this id, and `status_link` in `vpaMock` ends
 * with it.
 */
const VPA = uuid(1404);
const ADDRESS = 'meera.raghavan@konkan';

export const instructionMock = {
  data: {
    instruction_id: uuid(1401),
    transaction_id: TRANSACTION,
    payment_instructions_link: `/api/payments/details?transaction_id=${TRANSACTION}`,
    plan_id: uuid(1403),
    offering: 'ala_carte',
  },
};

export const modificationMock = {
  data: {new_instruction: {instruction_type: 'Every Month', transaction_id: TRANSACTION}},
};

/**
 * `minkasu_enabled` is present on net banking alone; on UPI it reads as undefined, not false.
 * `upgradable_mandates` is null, not an empty list, so it needs a check before looping.
 */
export const paymentDetailsMock = {
  data: {
    immediate_payment_options: [
      {name: 'net_banking', enabled: true, disabled_reason: null, minkasu_enabled: true},
      {name: 'upi', enabled: true, disabled_reason: null},
    ],
    payment_method_details: [{type: 'upi', approved_accounts: [{id: VPA, account: ADDRESS}]}],
    bank_name: 'Konkan Bank',
    masked_account_number: 'XXXXXX4821',
    immediate_payment_date: '2023-05-10',
    mandate_details: {
      mandate_max_amount: null,
      registrable_mandates: [
        {type: 'upi', provider: 'RP'},
        {type: 'e_mandate', provider: 'TP'},
      ],
      upgradable_mandates: null,
    },
  },
};

export const initiationMock = {
  data: {
    payment_gateway_attributes: {payment_provider: 'TP', payment_gateway_url: `${SITE}/payment/gateway`},
    payment_details: {upi: {status_link: `/api/payments/upi/${TRANSACTION}`}},
  },
};

export const vpaMock = {
  data: {
    status_link: `/api/vpas/${VPA}`,
    payer_address: ADDRESS,
    payer_name: 'Meera Raghavan',
    status: 'completed',
  },
};

export const upiStatusMock = {data: {status: 'successful'}};

export const fundsStatusMock = {
  nominee_compliance_otp_enabled: false,
  funds_status: [],
  email: 'meera@example.com',
  phone_number: '9000000000',
  email_discrepant: false,
  phone_number_discrepant: false,
};

export const orderPasswordMock = {message: 'Successfully sent OTP to the user', txn_id: uuid(1405)};

export const mandateOrderMock = {
  id: uuid(1406),
  access_id: 'rzp_test_00000000000000',
  amount: 100,
  currency: 'INR',
  email: 'meera@example.com',
  phone_number: '9000000000',
  recurring: 1,
  order_id: 'order_00000000000001',
  customer_id: 'cust_00000000000001',
  method: 'upi',
  auth_type: 'netbanking',
  bank_code: 'HDFC',
  notes: {},
  callback_url: `${SITE}/pg/mandate_registration/confirmation`,
};
