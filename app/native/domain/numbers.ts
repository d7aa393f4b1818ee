// Time-outs, delays and countdowns: milliseconds, unless said otherwise
export const OTA_UPDATE_TIMEOUT = 30_000;
export const OTA_UPDATE_FAILED_REDIRECT_TIMEOUT = 2000;
export const TOAST_MESSAGE_TIMEOUT = 3000;
export const UPLOAD_PENDING_STATUS_TIMEOUT = 2000;
export const TIMER_INTERVAL = 1000;
/** In seconds. */
export const TIMER_MAX_VALUE = 75;
/** Days before the store rating is asked for again. */
export const NO_OF_DAYS = 30;
export const TOTAL_HOURS = 24;
/** Digits of the hours left until a statement can be asked for again. */
export const GENERATE_CAS_TIME_PAD = 2;
export const HOUR_TIME_24 = 24;
export const SECONDS_TIME_60 = 60;
export const MINUTES_SECONDS_TIME_59 = 59;
/** An hour, whatever the name says. */
export const SECONDS_PER_MINUTE = 3600;
export const MINUTES_SECONDS_TIME_3599 = 3599;

// Attempts
export const API_RETRY_COUNT = 3;
export const UPLOAD_RETRY_COUNT_LIMIT = 3;
export const VERSION_POLL_MAX_COUNT = 12;
export const MAX_OTP_COUNT = 3;
export const MAX_NOMINEE_OTP_COUNT = 3;

// Rupees
export const AMOUNT_ONE_LAKH = 100_000;
export const AMOUNT_TEN_LAKH = 1_000_000;
export const AMOUNT_TWENTY_FIVE_CRORE = 250_000_000;
export const LIMIT_TO_PITCH_ADVISORY = 100_000;
export const MAX_INSURANCE_COVER_AMOUNT = 999_999_999;
export const MAX_PROPERTY_VALUE = 99_999_999_999;
export const NUMBER_NEGATIVE_1000 = -1000;

// Insurance that comes with a provident fund
export const MIN_AGE_FOR_INSURANCE = 18;
export const MAX_AGE_FOR_INSURANCE = 65;
export const MAX_DEPENDANTS_FOR_INSURANCE = 5;
export const INCOME_MULTIPLIER_FOR_INSURANCE = 30;
export const INCOME_THRESHOLD_FOR_INSURANCE = 450_000;
export const EXTRA_COVER_FOR_INSURANCE = 250_000;

// Rates and shares
export const MIN_GOAL_ON_TRACK_SCORE = 0.85;
/** A goal covered by more percent than this is on track. */
export const COUNT_NINETYFIVE = 95;
export const DEFAULT_STEP_UP = 0.1;
export const MAX_VALID_INTEREST_RATE = 25;
export const SLIDER_FD_MIN_VALUE = 0.05;
export const CUSTOM_ALLOCATION_MULTIPLE = 5;
export const CUSTOM_ALLOCATION_MULTIPLIER = 5;
export const CUSTOM_ALLOCATION_MAX_SUM = 100;
export const PERCENT_MULTIPLIER = 100;
export const PERCENTAGE_MULTIPLIER = 100;
export const DECIMAL_POINT_VALUE = 2;
export const MONTHS_IN_YEAR = 12;

// Lengths and limits of what is typed or uploaded
export const PINCODE_LENGTH = 6;
export const MIN_INVESTMENT_AMOUNT_LENGTH = 2;
export const MAX_LOAN_DURATION = 100;
export const MIN_AGE_KID_FINANCIAL_PLAN = 15;
/** 5 MiB. */
export const MAX_UPLOAD_FILE_SIZE = 5_242_880;
export const MIN_ANDROID_UPLOAD_API_LEVEL = 26;
export const BIOMETRIC_MIN_PLATFORM_VERSION = 23;
export const LAST_FOUR_DIGITS = -4;
export const UPLOAD_FILENAME_MIN_SUPPORTED_LENGTH = 26;
export const UPLOAD_FILENAME_START_SUBSTRING = 0;
export const UPLOAD_FILENAME_MAX_SUBSTRING_LENGTH = 17;
export const UPLOAD_FILENAME_SPLICE_VALUE = -9;
export const INSURANCE_NAME_LIMIT = 25;
export const INSURANCE_NAME_MAX_LENGTH = 22;
export const AUDIT_TITLE_LENGTH_MINUS = 3;
export const FUND_SIZE_499 = 499;
export const FUND_SIZE_999 = 999;
export const FUND_SIZE_1001 = 1001;

// Places in lists and measures of the layout
export const AUDIT_ROUTE_POP_NUMBER = 2;
export const NAVIGATION_POP_VALUE = 3;
export const SHRINKED_CHECKLIST_COUNT = 3;
export const LAST_STORY_SCREEN_INDEX = 3;
export const SCREEN_SPLIT_NUMBER = 2;
export const DISTRIBUTION_PRODUCT_TAB = 0;
export const INDEX_INITIAL_VALUE = 0;
export const CARD_MIN_HEIGHT = 44;
export const BORDER_RADIUS = 16;
export const MARGIN_TOP_THIRTY = 30;
export const SCREEN_WIDTH_48 = 48;
export const IOS_SCROLL_OFFSET = 80;
export const ANDROID_SCROLL_OFFSET_100 = 100;
export const IMAGE_OPACITY = 0.3;

// Plain numbers by name
export const NUMBER_0 = 0;
export const NUMBER_1 = 1;
export const NUMBER_2 = 2;
export const NUMBER_3 = 3;
export const NUMBER_4 = 4;
export const NUMBER_5 = 5;
export const NUMBER_6 = 6;
export const NUMBER_8 = 8;
export const NUMBER_10 = 10;
export const NUMBER_12 = 12;
export const NUMBER_15 = 15;
export const NUMBER_17 = 17;
export const NUMBER_20 = 20;
export const NUMBER_30 = 30;
export const NUMBER_40 = 40;
export const NUMBER_50 = 50;
export const NUMBER_70 = 70;
export const NUMBER_100 = 100;
export const NUMBER_180 = 180;
export const NUMBER_200 = 200;
export const NUMBER_500 = 500;
export const NUMBER_1000 = 1000;
export const NUMBER_2000 = 2000;
export const NUMBER_2500 = 2500;
export const NUMBER_3000 = 3000;
export const NUMBER_5000 = 5000;
export const NUMBER_10000 = 10_000;
export const NUMBER_25000 = 25_000;
export const NUMBER_50000 = 50_000;
export const NUMBER_100000 = 100_000;
export const NUMBER_200000 = 200_000;
export const NUMBER_300000 = 300_000;
export const NUMBER_500000 = 500_000;
export const NUMBER_600000 = 600_000;
export const NUMBER_1500000 = 1_500_000;
export const NUMBER_3000000 = 3_000_000;
export const NUMBER_6000000 = 6_000_000;
export const NUMBER_10000000 = 10_000_000;

export const COUNT_TWO = 2;
export const COUNT_TEN = 10;
export const COUNT_HUNDRED = 100;

export const ARRAY_ITEM_POSITION_ZERO = 0;
export const ARRAY_ITEM_POSITION_TWO = 2;
export const ARRAY_ITEM_POSITION_THREE = 3;
export const ARRAY_ITEM_POSITION_FOUR = 4;

export const POINT_ZEROFIVE = 0.05;
export const POINT_ONE = 0.1;
/** Not 0.2: screens are drawn with this value. */
export const POINT_TWO = 0.22;
export const POINT_THREE = 0.3;
export const POINT_FOUR = 0.4;
export const POINT_SIX = 0.6;
export const POINT_SEVEN = 0.7;
