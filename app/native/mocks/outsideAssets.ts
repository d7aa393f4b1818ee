/*
 * Fixed service answers, put together once when the module loads. Identity fields come from the
 * `family` records and ids from `uuid`, so the answers agree on who the investor is. Values that
 * depend on each other, such as policy dates, loan totals and request ids, are derived from
 * constants or small builders placed above the answers that use them. Some answers share nested
 * objects instead of copying them, so changing one in place can show up in another.
 */
import {contact, family, lead} from './family';
import {daysAfter, SITE, uuid} from './records';

// What people hold elsewhere: insurance, loans, and the statements that funds and stocks are read from.

const {holder} = family;

/**
 * Serves twice: as it stands in `CreateInsuranceProfileMock`, and as the base that
 * `profileAccount` spreads. A field added here therefore turns up in the stocks profile too,
 * unless it is overridden there.
 */
const policyProfile = {
  customer_id: 'lead-member',
  date_of_birth: holder.dateOfBirth,
  documents: [],
  fields: {
    age: {label: 'Age', value: '36'},
    annual_income: {label: 'Annual Income', value: '1800000'},
    dependents_income: {label: 'Depedents Income', value: '300000'},
    dependents_number: {label: 'Depedents Number', value: '3'},
  },
  id: uuid(0x7a1),
  pan_number: holder.pan,
  product: 'insurance',
  provider: 'external_insurance',
  investor_id: 'member',
};

export const CreateInsuranceProfileMock = {data: {errors: [], profiles: [policyProfile]}};

/**
 * The overrides must follow the spread to win. Date of birth and PAN come through unchanged, and
 * `documents` is the very same array as in the insurance profile, because a spread copies only the
 * top level.
 */
export const profileAccount = {
  data: {
    profiles: [
      {
        ...policyProfile,
        customer_id: `${lead}-${holder.id}`,
        fields: {},
        id: uuid(0x7a2),
        product: 'indian_stocks',
        provider: 'zerodha',
        investor_id: holder.id,
      },
    ],
  },
};

const INSURED_FROM = '2023-02-10';
/**
 * Sets both `premium_tenure` and the end date, so the two can't drift apart.
 */
const PREMIUM_YEARS = 10;
/**
 * 2023-02-10 plus 10 years gives 2033-02-10. Maturity and the last premium both use it, so the
 * policy is paid for right up to the day it matures.
 */
const INSURED_UNTIL = daysAfter(INSURED_FROM, PREMIUM_YEARS, 'year');

export const CreateInsuranceMock = {
  external_insurance: {
    additional_params: {
      life_insurance_type: 'pension_plans',
      premium_tenure: PREMIUM_YEARS,
      recommended_coverage: 18_000_000,
      recommended_riders: {isCriticalIllness: true, accidental_coverage: true, accidental_disability: true},
      insurer_id: 1,
      annual_income: '200000',
      active_epf_contributor: 'yes',
    },
    customer_id: lead,
    id: uuid(0x7a3),
    inserted_at: '2023-02-14T07:31:22',
    insurance_type: 'PF_LINKED_INSURANCE',
    insured_amount: 50_000_000,
    insurer_logo_url: null,
    insurer_name: 'Sahyadri Life Insurance Company Limited',
    investor_id: holder.id,
    maturity_date: INSURED_UNTIL,
    start_date: INSURED_FROM,
    pan_number: holder.pan,
    premium_amount: 500,
    premium_completion_date: INSURED_UNTIL,
    premium_frequency: 'yearly',
    premium_payment_date: daysAfter(INSURED_FROM, 1, 'year'),
    product_id: '101N001V01',
    product_name: 'Sahyadri Pension Saver',
    updated_at: '2023-02-14T07:31:22',
  },
};

/**
 * The id is a number here and in `InsuranceProviderMock`, but `product` turns it into the string
 * '24'. Code that matches products to providers has to convert one of them first.
 */
const insurer = {insurer_id: 24, insurer_name: 'Nilgiri Life Insurance Company Limited'};

/** One product in two editions, both withdrawn since. */
const product = (edition: number) => ({
  _source: {
    insurance_type: 'Life',
    indexedat: 1_675_238_400,
    operations_start_date: `${2011 + edition}-10-19 00:00:00+00`,
    logo_url: null,
    insurer_id: String(insurer.insurer_id),
    product_uin: `110N104V0${edition}`,
    operations_close_date: `${2012 + edition}-12-31 00:00:00+00`,
    financial_year: `${2011 + edition}-${12 + edition}`,
    insurer_name: insurer.insurer_name,
    product_name: 'Nilgiri Assured Income Plan',
    remarks_by_irda: 'Withdrawn',
    slug: null,
  },
});

/**
 * Edition 1 runs from 2012-10-19 to 2013-12-31 with financial year 2012-13; edition 2 lies one
 * year later throughout. `total` is set by hand and doesn't count `results`, which holds just two
 * entries.
 */
export const InsuranceProductMock = {from: 0, size: 1000, total: 257, results: [product(1), product(2)]};

const provider = {slug: null, logo_url: null, insurance_type: 'Life'};

export const InsuranceProviderMock = [
  {...insurer, ...provider},
  {insurer_id: 6, insurer_name: 'Konkan Life Insurance Company Limited', ...provider},
];

const INSTALMENT = 30_000;
/**
 * At 30000 each, 60 instalments make a `total_amount` of '1800000.00', and 60 months from
 * 2018-06-05 end on 2023-06-05. The rate fits as well: 26.1% a year is 2.175% a month, which on a
 * principal of 1000000 comes to about 30000 per instalment.
 */
const INSTALMENTS = 60;
/**
 * Fits `updated_at`: after 20 July 2022 the instalments from 5 August 2022 to 5 June 2023 are
 * still due, which is 11, or '330000.00'. It is not computed, so it has to move together with that
 * date.
 */
const INSTALMENTS_LEFT = 11;
const BORROWED_ON = '2018-06-05';

export const LiabilityMockResponse = {
  api_version: '1.0',
  data: {
    created_at: '2022-07-20T09:12:44',
    customer_id: lead,
    emi: String(INSTALMENT),
    end_date: daysAfter(BORROWED_ON, INSTALMENTS, 'month'),
    id: uuid(0x7a4),
    interest_rate: '26.1',
    investor_id: holder.id,
    is_under_tracking: true,
    kind: 'liability',
    liability_type: 'home_loan',
    name: 'Deccan Peoples Bank',
    principal: '1000000',
    remaining_amount: (INSTALMENT * INSTALMENTS_LEFT).toFixed(2),
    start_date: BORROWED_ON,
    total_amount: (INSTALMENT * INSTALMENTS).toFixed(2),
    updated_at: '2022-07-20T09:15:03',
  },
  id: uuid(0x7a4),
};

/**
 * A failed request whose `failure_reason` is null: failure has to be read from `status`.
 */
export const uploadCASAccountStatusRequest = {
  account_statement_request: {
    failure_reason: null,
    id: uuid(0x7a5),
    inserted_at: '2023-03-02T11:20:16',
    metrics: {},
    status: 'failed',
    updated_at: '2023-03-02T11:20:17',
  },
};

const ASKED_AT = '2023-03-02T11:24:40';

export const AddCASEmailRespose = {
  cas_request: {
    details: [{email: contact.email, id: uuid(0x7a6), status: 'pending', updated_at: ASKED_AT}],
    id: uuid(0x7a7),
    inserted_at: ASKED_AT,
    is_automated: false,
    status: 'requested',
    updated_at: ASKED_AT,
  },
};

export const presignedUrlResponse = {
  presign_url: {file_name: `${uuid(0x7a8)}.pdf`, upload_url: 'fake-url'},
};

/**
 * Both answers below carry these two ids, which ties the OTP answer to the request it belongs to.
 * `otp_ref` appears only in the first.
 */
const statementRequest = {client_ref_no: uuid(0x7a9), req_id: '204170386'};

export const casRequestMockResponse = {
  api_version: '3.0',
  data: {
    client_ref_no: statementRequest.client_ref_no,
    email: '',
    kind: 'CASRequestResponse',
    mobile_number: contact.mobile,
    otp_ref: uuid(0x7aa),
    pan_number: holder.pan,
    req_id: statementRequest.req_id,
  },
};

export const casOtpMockResponse = {
  api_version: '3.0',
  data: {...statementRequest, kind: 'CASRequestOTPStatus', status: 'otp_submitted'},
};

export const clearCASAccountResponse = {cleared_counts: {investments: 5, orders: 50}, status: 200};

/**
 * Takes two ids, `number` for the request and `number + 1` for the statement itself. Callers
 * therefore step by two: 0x7b0 uses 0x7b0 and 0x7b1, and the next starts at 0x7b2.
 */
const statement = (number: number, status: string, investor_ids: string[], updated_at: string) => ({
  account_statement_request_id: uuid(number),
  email: contact.email,
  failure_reason: '',
  id: uuid(number + 1),
  status,
  investor_ids,
  updated_at,
});

export const externalAccount = {
  auto_cas_generation: true,
  details: [
    statement(0x7b0, 'failed', [], '2023-03-03T08:10:29'),
    statement(0x7b2, 'processed', [holder.id], '2023-03-03T08:18:29'),
  ],
};

/**
 * Every item gets the same `id`, so only `provider` tells the two apart.
 */
const tagged = (from: string) => ({id: 'holding_id', product: 'stocks', provider: from, status: 'updated'});

const fault = {
  id: 'uuid',
  domain: 'auth',
  reason: 'InvalidArguments',
  message: 'Invalid input',
  send_report: `${SITE}/report`,
  context: {product: 'stocks', provider: 'cas'},
};

/** Holdings put into a plan; the service may tell of faults all the same. */
export const tagExternalHoldingsMock = {
  api_version: '1.0',
  data: {kind: 'OfferingTaggingInstruction', items: [tagged('zerodha'), tagged('cas')]},
  error: {errors: [fault, fault]},
};

export const reallocationMock = {message: 'Investments successfully reallocated'};
