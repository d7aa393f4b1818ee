import type {
  HoldingRow,
  InsurancePolicyRow,
  LiabilityAccountRow,
} from '#/features/portfolio/wealth/udsRecords';

/** "cams" is a statement of mutual funds, "nsdl" the depository's statement of stocks. */
export type CasType = 'cams' | 'nsdl';

/** A chosen statement; `file` is its address on the device. */
export type StatementFile = {fileName: string; file: string; type: string};

type StatementStatus = {
  id: string;
  account_statement_request_id: string;
  email: string;
  status: string;
  failure_reason?: string | null;
  /** The members whose holdings were in it. */
  investor_ids: string[];
  /** In UTC, but without a time zone. */
  updated_at: string;
};

export type StatementList = {
  auto_cas_generation?: boolean;
  details?: StatementStatus[] | null;
  mfcentral_cas_attempts_left?: number | null;
};

export type StatementRequest = {
  account_statement_request: {cas_type: string; customer_id: string; file_name: string; password: string};
};

export type StatementAnswer = {
  account_statement_request?: {
    id: string;
    status: string;
    failure_reason: string | null;
    metrics?: object;
    inserted_at: string;
    updated_at: string;
  };
};

export type MailRequest = {cas_request: {customer_id: string; emails: string[]}};

export type MailAnswer = {
  cas_request?: {
    id: string;
    status: string;
    is_automated: boolean;
    inserted_at: string;
    updated_at: string;
    details?: {id: string; email: string; status: string; updated_at?: string}[];
  };
};

/** `file_name` is the name under which the service stores the file. */
export type UploadAddress = {presign_url?: {file_name: string; upload_url?: string}};

/** Where MF Central sends its one-time password: an e-mail address or a mobile number. */
type CasContact = {email: string} | {mobile_number: string};
export type CasRequestFields = {pan_number: string} & CasContact;

export type CasAnswer = {
  data?: {
    client_ref_no?: string;
    req_id?: string;
    otp_ref?: string;
    /** A refusal may come with status 200, and is then only told here. */
    error?: {code: number; errors?: {message?: string}[]};
  };
};

export type StockProfile = {
  product: string;
  /** The lead's id and the member's, joined by a hyphen. */
  customer_id: string;
  investor_id: string;
  email?: string | null;
  pan_number?: string | null;
  date_of_birth?: string | null;
};

export type SavedStockProfile = StockProfile & {id: string | number; provider?: string};

export type BrokerLogin = {customer_id: string; redirect_url: string; profile_id: string | number};

/** The row of a wealth list that was tapped, for the instrument's summary: a holding, a policy or a loan. */
export type PickedHolding = Omit<HoldingRow & InsurancePolicyRow & LiabilityAccountRow, 'annotations'> & {
  annotations?: (HoldingRow['annotations'] & InsurancePolicyRow['annotations']) | null;
};
