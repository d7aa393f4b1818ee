// Where the service publishes its parts, below a host
const USER_ACCOUNTS = '/user-accounts';
const USER_ACCOUNTS_WEBHOOK = '/user-accounts/webhook';
const PORTFOLIOS = '/portfolios';
export const INSTRUMENTS = '/instruments';
const AUTH = '/auth';
const CONTRACTS = '/contracts';
const DOCUMENTS = '/documents';
const ADVISORY = '/advisory';
const OMS = '/oms';
const NOTIFICATIONS = '/notifications';
const CONFIGURATIONS = '/configurations';
const EXTERNAL = '/external';
const PUBLIC_DATA = '/public_data';
const APP = '/app';
const N8N = '/automation/webhook';

// How each version is written in an address
const V1 = process.env.EXPO_PUBLIC_API_V1 || 'v1';
const V2 = process.env.EXPO_PUBLIC_API_V2 || 'v2';
const V3 = process.env.EXPO_PUBLIC_API_V3 || 'v3';
const V4 = process.env.EXPO_PUBLIC_API_V4 || 'v4';
export const V5 = process.env.EXPO_PUBLIC_API_V5 || 'v5';
export const V51 = process.env.EXPO_PUBLIC_API_V51 || 'v5.1';
const V6 = process.env.EXPO_PUBLIC_API_V6 || 'v6';
const V7 = process.env.EXPO_PUBLIC_API_V7 || 'v7';
const V8 = process.env.EXPO_PUBLIC_API_V8 || 'v8';

type Id = string | number;

/** An id of one or two dots would lead to another path, even when percent-encoded: it becomes "_". */
const encode = (id: Id) => encodeURIComponent(id).replace(/^\.\.?$/, '_');

/** A path in which the ids that are put in are percent-encoded. */
const encoded = (texts: TemplateStringsArray, ...ids: Id[]) => String.raw({raw: texts}, ...ids.map(encode));

/** Mandates by UPI have a version of their own. */
const mandateVersion = (isUpi: boolean) => (isUpi ? V7 : V5);

/**
 * Entries without a service lie below `INSTRUMENTS` or on a host of their own. Those that order, change, cancel or pay are
 * marked `movesMoney`: when their answer is lost, nobody is told to try again. Those that make another record each time are
 * marked `createsAnew`, unless their caller deals with a lost answer: the form isn't left open for a second press.
 */
export const ApiEndpoints = {
  registration: {path: '/registrations', service: USER_ACCOUNTS, version: V1},
  pickList: {path: '/registrations/pick-lists', service: USER_ACCOUNTS, version: V1},
  locationDetails: {path: '/registrations/location', service: USER_ACCOUNTS, version: V1},
  bankDetails: {path: '/registrations/bank-branch', service: USER_ACCOUNTS, version: V1},
  kycStatus: {path: '/kra/kyc/status', service: USER_ACCOUNTS, version: V1},
  presignedUrlMW: {
    path: (memberId: Id) => encoded`/members/${memberId}/document_upload_url`,
    service: USER_ACCOUNTS,
    version: V1,
  },
  cloneMember: {
    path: (memberId: Id) => encoded`/members/${memberId}/clone`,
    service: USER_ACCOUNTS,
    version: V1,
    movesMoney: true,
  },
  cloneMemberV2: {
    path: (memberId: Id) => encoded`/members/${memberId}/clone`,
    service: USER_ACCOUNTS,
    version: V2,
    movesMoney: true,
  },
  advisoryAgreement: {
    path: (userId: Id) => encoded`/users/${userId}/advisory-agreements`,
    service: USER_ACCOUNTS,
    version: V2,
  },
  advisoryAgreementRefresh: {
    path: (userId: Id) => encoded`/users/${userId}/advisory-agreements/refresh`,
    service: USER_ACCOUNTS,
    version: V2,
  },
  userDetails: {path: '/users/profile', service: USER_ACCOUNTS, version: V1},
  memberDetails: {path: (memberId: Id) => encoded`/members/${memberId}`, service: USER_ACCOUNTS, version: V1},
  userActionItems: {path: '/action-items', service: USER_ACCOUNTS, version: V2},
  investmentAccountDetails: {
    path: (productAccountId: Id) => encoded`/product-accounts/${productAccountId}`,
    service: USER_ACCOUNTS,
    version: V1,
  },
  updateUserDetails: {path: '/users', service: USER_ACCOUNTS, version: V1},
  featureFlag: {path: '/feature-tags', service: USER_ACCOUNTS, version: V1},
  memberIdResponse: {
    path: (memberId: Id) => encoded`/members/${memberId}`,
    service: USER_ACCOUNTS,
    version: V1,
  },
  stockProfileStatus: {path: '/registration/profile', service: USER_ACCOUNTS, version: V1},
  createProfile: {path: '/registration/profile', service: USER_ACCOUNTS, version: V1},
  guestUserData: {path: 'guest-user-data', service: USER_ACCOUNTS, createsAnew: true},
  createNft: {path: '/nfts', service: USER_ACCOUNTS, version: V1},
  submitNft: {path: (nftId: Id) => encoded`/nfts/${nftId}/submit`, service: USER_ACCOUNTS, version: V1},
  verifyNftOtp: {
    path: (nftId: Id) => encoded`/nfts/${nftId}/verify_otp`,
    service: USER_ACCOUNTS,
    version: V1,
  },
  nftList: {path: (memberId: Id) => encoded`/members/${memberId}/nfts`, service: USER_ACCOUNTS, version: V1},
  expireNft: {path: (nftId: Id) => encoded`/nfts/${nftId}/expire`, service: USER_ACCOUNTS, version: V1},
  refreshNftStatus: {
    path: (nftId: Id) => encoded`/nfts/${nftId}/refresh_status`,
    service: USER_ACCOUNTS,
    version: V1,
  },

  rmCustomerRegistration: {
    path: (leadId: Id) => encoded`/registrations/${leadId}`,
    service: USER_ACCOUNTS_WEBHOOK,
    version: V1,
  },

  externalWithdrawCommunicationDetails: {
    path: '/investment/communication-details',
    service: PORTFOLIOS,
    version: V1,
  },
  investmentSummary: {path: '/users/graph', service: PORTFOLIOS},
  addRealEstate: {path: '/real-estate', service: PORTFOLIOS, version: V1},
  updateRealEstate: {
    path: (realEstateId: Id) => encoded`/real-estate/${realEstateId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  addLiability: {path: '/liability', service: PORTFOLIOS, version: V1},
  updateOrDeleteLiability: {
    path: (liabilityId: Id) => encoded`/liability/${liabilityId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  clearCASAccount: {path: '/investment', service: PORTFOLIOS, version: V1},
  otherScheme: {
    path: (schemeId: Id, leadId: Id) => encoded`/other-scheme/${schemeId}?customer_id=${leadId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  addFixedDeposit: {path: '/fixed-deposit', service: PORTFOLIOS, version: V1},
  updateFixedDeposit: {
    path: (instrumentId: Id) => encoded`/fixed-deposit/${instrumentId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  deleteFixedDeposit: {path: '/holdings', service: PORTFOLIOS, version: V1},
  govtSchemeListPath: {path: '/schemes/government', service: PORTFOLIOS, version: V1},
  submitGovtScheme: {path: 'government-scheme', service: PORTFOLIOS, version: V1},
  deleteGovtScheme: {
    path: (schemeId: Id) => encoded`/government-scheme/${schemeId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  updateGovtScheme: {
    path: (schemeId: Id) => encoded`/government-scheme/${schemeId}`,
    service: PORTFOLIOS,
    version: V1,
  },
  portfolio_external_exit_load: {path: '/portfolio/analysis', service: PORTFOLIOS, version: V1},
  zerodhaStockStatus: {path: '/stock/profile', service: PORTFOLIOS, version: V1},
  dpv: {path: '/dpv', service: PORTFOLIOS, version: V2},
  externalInstruments: {path: '/holdings/tags', service: PORTFOLIOS, version: V2},
  transferRequest: {path: '/transfer-request', service: PORTFOLIOS, version: V1, createsAnew: true},
  investmentJourneyData: {path: '/investment_journey', service: PORTFOLIOS, version: V1},
  getFinancialYearInvestmentBreakUp: {path: '/fy_breakup', service: PORTFOLIOS, version: V1},

  searchFunds: {path: '/search', service: INSTRUMENTS},
  searchFundsV2: {path: '/mutual-funds/search', service: INSTRUMENTS, version: V2},
  fundFactSheet: {path: '/mutual-funds/search/fundslug', service: INSTRUMENTS},
  fundFactsheetByCode: {path: '/mutual-funds/factsheet', service: INSTRUMENTS, version: V1},
  historicalNAV: {path: '/mutual-fund', service: INSTRUMENTS},
  historicalNAVV2: {path: '/mutual-funds/historical-nav', service: INSTRUMENTS, version: V2},
  fundFactSheetV2: {
    path: (fundId: Id) => encoded`/mutual-funds/fund/${fundId}`,
    service: INSTRUMENTS,
    version: V2,
  },
  fundFactSheetSlugV2: {path: '/mutual-funds/fund', service: INSTRUMENTS, version: V2},
  fundFactsheetSearchV2: {path: '/mutual-funds/search', service: INSTRUMENTS, version: V2},
  advisoryOpinions: {path: '/mutual-funds/advisory/opinions', service: INSTRUMENTS, version: V1},
  amcSlug: {path: (amcSlug: Id) => encoded`/mutual-funds/amcs/${amcSlug}`, service: INSTRUMENTS, version: V2},
  catagoryOpinion: {path: 'mutual-funds/advisory/category_opinions', service: INSTRUMENTS, version: V1},
  getInsuranceProvider: {path: '/insurances/providers', service: INSTRUMENTS},
  getInsuranceProduct: {path: '/insurances', service: INSTRUMENTS},
  amcList: {path: '/mutual-funds/amcs', service: INSTRUMENTS, version: V2},
  generalLabel: {path: '/general/labels', service: INSTRUMENTS, version: V1},

  userCheck: {path: '/user/check', service: AUTH, version: V2},
  setPassword: {path: 'user/set-password', service: AUTH, version: V2},
  changePassword: {path: 'user/change-password', service: AUTH, version: V2},
  sendOtp: {path: '/user/otp/send', service: AUTH, version: V1},

  addExternalInsurance: {path: '/insurance/external', service: CONTRACTS, version: V1},
  updateOrDeleteExternalInsurance: {
    path: (insuranceId: Id) => encoded`/insurance/external/${insuranceId}`,
    service: CONTRACTS,
    version: V1,
  },

  accountStatementStatus: {path: '/account-statement/status', service: DOCUMENTS, version: V1},
  addCASEmail: {path: '/account-statement/cas-request', service: DOCUMENTS, version: V2, createsAnew: true},
  presignedUrl: {path: '/presign-url', service: DOCUMENTS, version: V1},
  accountStatusRequest: {path: '/account-statement/request', service: DOCUMENTS, version: V1},
  casRequest: {path: '/account-statement/cas-request', service: DOCUMENTS, version: V3},
  casRequestOtp: {
    path: '/account-statement/cas-request/otp',
    service: DOCUMENTS,
    version: V3,
    createsAnew: true,
  },

  expiryCheck: {path: '/public/v1/app-build/check-expiry', service: ADVISORY},
  surveys: {path: '/surveys', service: ADVISORY, version: V5},
  newJson: {path: '/transactions/new', service: ADVISORY, version: V51},
  instructions: {path: '/instructions', service: ADVISORY, version: V5, movesMoney: true},
  meJson: {path: '/users/offerings', service: ADVISORY, version: V3},
  tokenSync: {path: '/user/sync', service: ADVISORY, version: V1},
  getChargeBeeURL: {path: '/subscriptions', service: ADVISORY, version: V1, movesMoney: true},
  getAssetAllocation: {path: '/asset-allocations', service: ADVISORY, version: V3},
  benchmarkInflation: {path: '/asset-allocations/benchmark-inflation', service: ADVISORY, version: V1},
  assetAllocation: {
    path: (offeringTemplate: Id) => encoded`/asset-allocations/${offeringTemplate}`,
    service: ADVISORY,
    version: V2,
  },
  fundsSplit: {path: '/investment-plans/funds-split', service: ADVISORY, version: V3},
  summaryDetails: {path: '/plans/new', service: ADVISORY, version: V1},
  userDraft: {path: (leadId: Id) => encoded`/users/${leadId}`, service: ADVISORY, version: V2},
  userFinancialData: {path: (leadId: Id) => encoded`/users/${leadId}`, service: ADVISORY, version: V3},
  financialVideoGenerate: {path: '/users/generate_video', service: ADVISORY, version: V3},
  createGoalPlan: {path: '/plans', service: ADVISORY, version: V2},
  modifyGoalPlan: {
    path: (offeringCode: Id) => encoded`/offerings/replan/${offeringCode}`,
    service: ADVISORY,
    version: V2,
  },
  possibility: {path: '/public/v1/possibility/new', service: ADVISORY},
  projection: {path: '/public/v1/possibility/wealth_projections', service: ADVISORY},
  transactions: {path: '/transactions', service: ADVISORY, version: V5},
  portfolio_recommendation: {path: '/portfolio-audit', service: ADVISORY, version: V2},
  portfolioAuditClearLock: {path: '/portfolio-audit/clear-lock', service: ADVISORY, version: V2},
  audit_bulk_submit: {
    path: '/users/transactions/bulk-submit',
    service: ADVISORY,
    version: V5,
    movesMoney: true,
  },
  portfolio_feedback: {
    path: (leadId: Id, dataType: Id) =>
      encoded`/content-api/guest_user_data?lead_id=${leadId}&data_type=${dataType}`,
    service: ADVISORY,
    version: V1,
  },
  external_audit_draft_instruction: {
    path: '/instructions/draft',
    service: ADVISORY,
    version: V1,
    movesMoney: true,
  },
  allTransactions: {path: '/transactions', service: ADVISORY, version: V5},
  transactionDetails: {
    path: (transactionId: Id) => encoded`/transactions/${transactionId}`,
    service: ADVISORY,
    version: V5,
  },
  cancelOrSkipInstruction: {
    path: (instructionId: Id) => encoded`instructions/${instructionId}/cancel`,
    service: ADVISORY,
    version: V2,
    movesMoney: true,
  },
  planTrack: {
    path: (offeringCode: Id) => encoded`/offerings/track/${offeringCode}`,
    service: ADVISORY,
    version: V1,
  },
  updateUserData: {path: (leadId: Id) => encoded`/users/${leadId}`, service: ADVISORY, version: V2},
  editInstruction: {
    path: (instructionId: Id) => encoded`/instructions/${instructionId}`,
    service: ADVISORY,
    version: V2,
    movesMoney: true,
  },
  sipAdvisoryDetails: {path: 'v1/api/sips/details', service: ADVISORY, version: V1},
  advisoryLayout: {path: '/users/fetch_widgets', service: ADVISORY, version: V3},
  createFreshdeskTicket: {path: '/ticket', service: ADVISORY, createsAnew: true},
  createARNFreshdeskTicket: {path: '/arn_transfer_ticket', service: ADVISORY},
  accountAggregator: {path: '/account_aggregator', service: ADVISORY},
  userLead: {path: '/user/sync', service: ADVISORY, version: V2},

  fundStatus: {
    path: (investorId: Id) => encoded`/investors/${investorId}/investments/funds-status`,
    service: OMS,
    version: V51,
  },
  instructionsOtp: {path: '/instructions/otp', service: OMS, version: V5},
  verifyOtp: {path: '/instructions/verify-otp', service: OMS, version: V5},
  initiatePayments: {path: '/payments/initiate', service: OMS, movesMoney: true},
  initiateIntentPayments: {path: '/payments/intent-initiate', service: OMS, version: V4, movesMoney: true},
  confirmPayments: {path: '/payments/confirm', service: OMS, version: V51},
  createVPA: {path: '/vpas', service: OMS, version: V5},
  paymentsDetails: {path: '/payments/details', service: OMS, version: V5},
  investCommunicationDetails: {path: '/investors/contact-details', service: OMS, version: V6},
  communicationDetails: {path: '/instructions/communication-details', service: OMS, version: V5},
  transactionWithdrawal: {path: '/transactions/withdraw', service: OMS, version: V5, movesMoney: true},
  transactionWithdrawalConsolidated: {path: '/transactions/withdraw/consolidated', service: OMS, version: V8},
  recommendedWithdraw: {path: '/transactions/recommend-withdraw', service: OMS, version: V6},
  taxOnWithdraw: {path: '/transactions/tax-on-withdraw', service: OMS, version: V6},
  transactionHistory: {path: '/exports/investment-history', service: OMS, version: V2},
  downloadTransactionHistory: {path: '/exports/download_transaction_history', service: OMS, version: V1},
  fundHoldings: {path: '/portfolios', service: OMS, version: V51},
  downloadFundHoldings: {path: '/exports/download_holdings_statement', service: OMS, version: V1},
  capitalGains: {path: '/account-statments/capital-gains', service: OMS, version: V5},
  taxStatements: {path: '/account-statments/elss-financial-years', service: OMS, version: V5},
  emailTaxStatements: {path: '/exports/generate-tax-statement', service: OMS, version: V5},
  emailCapitalGains: {path: '/exports/generate-realized-capital-gains-report', service: OMS, version: V5},
  emailFundHoldings: {
    path: (investorId: Id) => encoded`/exports/investors/${investorId}/investments/send-email`,
    service: OMS,
    version: V5,
  },
  eMandateDetails: {
    path: (investorId: Id) => encoded`/investors/${investorId}/pg/mandate-registrations`,
    service: OMS,
    version: mandateVersion,
    createsAnew: true,
  },
  eUpgradeMandateLimits: {
    path: (investorId: Id) => encoded`/investors/${investorId}/pg/mandate-registrations/e-mandate-upgrade`,
    service: OMS,
    version: V1,
    createsAnew: true,
  },
  eMandateInstructions: {
    path: (investorId: Id, mandateId: Id) =>
      encoded`/investors/${investorId}/pg/mandate-registrations/${mandateId}`,
    service: OMS,
    version: mandateVersion,
  },
  bseEMandateDetails: {
    path: (investorId: Id) => encoded`/investors/${investorId}/bse/mandate-registrations`,
    service: OMS,
    version: V1,
    createsAnew: true,
  },
  bseEMandateInstructions: {
    path: (investorId: Id, mandateId: Id) =>
      encoded`/investors/${investorId}/bse/mandate-registrations/authentication?mandate_registration_uuid=${mandateId}`,
    service: OMS,
    version: V1,
  },
  bseEMandateStatus: {
    path: (investorId: Id, mandateId: Id) =>
      encoded`/investors/${investorId}/bse/mandate-registrations/status?mandate_registration_uuid=${mandateId}`,
    service: OMS,
    version: V1,
  },
  mandateCreateOrder: {
    path: (investorId: Id, mandateId: Id) =>
      encoded`/investors/${investorId}/pg/mandate-registrations/${mandateId}/create_order`,
    service: OMS,
    version: V7,
    createsAnew: true,
  },
  sendPaperMandateFormEmail: {path: '/exports/email-nach-mandate-form', service: OMS, version: V5},
  portfolio_liquid_by_amc: {path: '/baskets/liquid-funds', service: OMS, version: V51},
  external_audit_switch_instruction: {
    path: '/transactions/switch',
    service: OMS,
    version: V5,
    movesMoney: true,
  },
  initiatePayNow: {
    path: (transactionId: Id) => encoded`/transactions/${transactionId}/initiate`,
    service: OMS,
    version: V5,
  },
  editTransaction: {
    path: (transactionId: Id) => encoded`/transactions/${transactionId}/edit`,
    service: OMS,
    version: V5,
  },
  kovantraHoldings: {
    path: (investorId: Id) => encoded`/investors/${investorId}/investments/reallocate`,
    service: OMS,
    version: V5,
  },
  retry: {path: '/orders/retry', service: OMS, version: V51, movesMoney: true},
  downloadDocument: {
    path: (documentId: Id) => encoded`/download_documents/${documentId}`,
    service: OMS,
    version: V5,
  },
  changeRequest: {
    path: (requestId: Id | undefined, action: string) =>
      requestId ? encoded`/change_request/${requestId}/${action}` : encoded`/change_request/${action}`,
    service: OMS,
    version: V5,
  },
  createChangeRequest: {path: '/change_request', service: OMS, version: V5, createsAnew: true},

  getNotificationsList: {
    path: (leadId: Id) => encoded`/leads/${leadId}/inbox/messages`,
    service: NOTIFICATIONS,
    version: V1,
  },
  getNotificationsCount: {
    path: (leadId: Id) => encoded`/leads/${leadId}/inbox/messages/count`,
    service: NOTIFICATIONS,
    version: V1,
  },
  markAllNotifications: {
    path: (leadId: Id) => encoded`/leads/${leadId}/inbox/messages/mark_all_as_read`,
    service: NOTIFICATIONS,
    version: V1,
  },
  getNotificationDetails: {
    path: (leadId: Id, messageId: Id) => encoded`/leads/${leadId}/inbox/messages/${messageId}`,
    service: NOTIFICATIONS,
    version: V1,
  },
  updateNotification: {
    path: (leadId: Id, messageId: Id) => encoded`/leads/${leadId}/inbox/messages/${messageId}`,
    service: NOTIFICATIONS,
    version: V1,
  },
  getSeenNotificationCount: {
    path: (leadId: Id) => encoded`/lead/${leadId}`,
    service: NOTIFICATIONS,
    version: V1,
  },
  updateSeenNotificationCount: {
    path: (leadId: Id) => encoded`/lead/${leadId}`,
    service: NOTIFICATIONS,
    version: V1,
  },

  featureKeys: {path: '/user/feature', service: CONFIGURATIONS, version: V1},

  nkycSignup: {path: '/hyperverge/callback', service: EXTERNAL},
  getHypervergeToken: {path: (memberId: Id) => encoded`/hyperverge/token/${memberId}`, service: EXTERNAL},
  getOpenAIToken: {path: '/openai/v1/threads', service: EXTERNAL},
  threadMessages: {
    path: (threadId: Id) => encoded`/openai/v1/threads/${threadId}/messages`,
    service: EXTERNAL,
  },
  threadRuns: {path: (threadId: Id) => encoded`/openai/v1/threads/${threadId}/runs`, service: EXTERNAL},
  threadRun: {
    path: (threadId: Id, runId: Id) => encoded`/openai/v1/threads/${threadId}/runs/${runId}`,
    service: EXTERNAL,
  },
  toolOutputs: {
    path: (threadId: Id, runId: Id) =>
      encoded`/openai/v1/threads/${threadId}/runs/${runId}/submit_tool_outputs`,
    service: EXTERNAL,
  },
  cancelRun: {
    path: (threadId: Id, runId: Id) => encoded`/openai/v1/threads/${threadId}/runs/${runId}/cancel`,
    service: EXTERNAL,
  },
  rmCustomerLink: {path: '/hyperverge/link-generation', service: EXTERNAL},

  getTrustMarkers: {path: '/trust_marker/records', service: PUBLIC_DATA},
  getConfigData: {path: '/config/records', service: PUBLIC_DATA},

  searchFeatures: {path: '/features/search', service: APP},

  riaLeadCapture: {path: '/subscribe-to-direct', service: N8N, createsAnew: true},

  getFixedDepositFirms: {path: '/fixed-deposits/bank/search?allBanks=true'},
  createZerodhaAuth: {path: '/stock/session/new'},
  planTarget: {path: (leadId: Id) => encoded`/api/users/${leadId}`},
  closePlanOrClose: {path: (planId: Id) => encoded`/api/plans/${planId}/close`, movesMoney: true},
} as const;
