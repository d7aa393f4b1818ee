// What the app asks of outside services. Each stays silent until it was started with a key.

type Values = Record<string, unknown>;

export type ProductAnalytics = {
  /** Starts, or moves on to another project. Nothing happens without a key. */
  start: (key: string) => void;
  track: (name: string, properties?: Values) => void;
  setUserId: (id: string) => void;
  /** Sets these properties of the person, in their order. */
  identify: (properties: Values) => void;
};

export type Marketing = {
  start: (appId: string, options: {log: boolean}) => void;
  /** iOS only. */
  registerForPush: () => void;
  setUserId: (id: string) => void;
  setAppStatus: (status: 'install' | 'update') => void;
  track: (name: string, properties?: Values) => void;
  passPushToken: (token: string) => void;
  logout: () => void;
};

/** What a campaign's link tells: the link to open, and further values under "deep_link_sub…". */
export type CampaignLink = {data?: {deep_link_value?: string; [key: string]: unknown}};

type InviteLinkParams = {
  channel: string;
  campaign: string;
  brandDomain: string;
  customerID: string;
  userParams: Record<string, string>;
};

export type Attribution = {
  /** Starts, and hands over each campaign link. On iOS it waits so many seconds for the tracking permission. */
  start: (options: {
    devKey: string;
    appId: string;
    authorisationWait: number;
    onDeepLink: (result: CampaignLink) => void;
  }) => void;
  logEvent: (name: string, values: Values) => void;
  setCustomerId: (id: string) => void;
  setAdditionalData: (data: Values) => void;
  setInviteLinkId: (id: string, done?: () => void) => void;
  /** Rejects when the service can't make one. */
  inviteLink: (params: InviteLinkParams) => Promise<string>;
  /** The service's id of this device. Rejects when there is none. */
  deviceId: () => Promise<string>;
};

export type SessionRecording = {
  start: (projectId: string) => void;
  setUserId: (id: string) => void;
  setTag: (key: string, value: string) => void;
  setScreenName: (name: string) => void;
};

export type Widgets = {
  start: (key: string, leadId: string) => void;
  /** Hears what the service reports back; the latest listener holds. */
  onEvent: (listener: (name: string, properties: Values) => void) => void;
  track: (name: string, properties?: Values) => void;
  trackPage: (name: string) => void;
  logout: () => void;
};

export type SurveyClient = {
  start: (key: string) => Promise<void>;
  createUser: (id: string) => Promise<void>;
  setAttribute: (name: string, value: string | number | boolean, type: string) => Promise<void>;
  logout: () => void;
};

export type SurveyProps = {showSurvey: boolean; trigger: string; closeSurvey?: () => void};

type ChatUser = {firstName: string; externalId: string};

export type Chat = {
  start: (options: {appId: string; appKey: string; domain: string; themeName: string}) => void;
  /** Failures of these three reach `failed`. */
  setUser: (user: ChatUser, failed: (error: unknown) => void) => void;
  identify: (externalId: string, failed: (error: unknown) => void) => void;
  setUserProperties: (properties: Values, failed: (error: unknown) => void) => void;
  showFaqs: () => void;
  showConversations: () => void;
  resetUser: () => void;
  passPushToken: (token: string) => void;
  /** Whether a push message belongs to the chat. */
  isChatMessage: (data: Values) => Promise<boolean>;
  /** Lets the chat show its own message (Android). */
  showMessage: (data: Values) => void;
};

export type FirebaseAnalytics = {
  logEvent: (name: string, params?: Values) => void;
  logScreenView: (screen: {screen_name: string; screen_class: string}) => void;
  setUserId: (id: string) => void;
  setUserProperty: (name: string, value: string) => void;
  /** Matches the install with an advertisement by a contact, on the device alone (iOS). */
  measureConversion: (contact: {email: string} | {phone: string}) => Promise<void>;
  /** Null without Firebase. */
  appInstanceId: () => Promise<string | null>;
};

type ErrorReport = {
  error: Error;
  userId: string;
  tags: Record<string, string | number | boolean | null>;
  extra: Values;
  fingerprint: string[];
};

export type CrashReports = {
  /** Without an address for the reports nothing starts. */
  start: (options: {
    dsn: string;
    ignoreErrors: string[];
    tracePropagationTargets: string[];
    tracesSampleRate: number;
  }) => void;
  /** Times the moves between screens, once the navigation is ready. */
  traceNavigation: (container: object) => void;
  /** User, tags and extra stay in place until the next report sets them again. */
  report: (report: ErrorReport) => void;
  /** The id that native crash reports carry. */
  setUserId: (id: string) => void;
};

export type KycResult = {
  status?: 'auto_approved' | 'auto_declined' | 'needs_review' | 'user_cancelled' | 'error';
  /** Why the KYC was declined: a key, " - " and a text. */
  details?: {failureReason?: string};
  errorMessage?: string;
};

export type Kyc = (
  run: {
    appId: string;
    appKey: string;
    transactionId: string;
    workflowId: string;
    uniqueId: string;
    inputs: Record<string, string>;
  },
  /** Called once. */
  done: (result: KycResult) => void,
) => void;

export type CheckoutOptions = {
  /** Paise. */
  amount?: number;
  currency?: string;
  method?: string;
  order_id?: string;
  /** 1 for a mandate. */
  recurring?: number;
  [option: string]: unknown;
};

/** The payment gateway's own screens. Resolves when the investor has paid; rejects when that failed, or they left. */
export type Checkout = (options: CheckoutOptions) => Promise<void>;
