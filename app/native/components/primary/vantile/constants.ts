/** The smallest amount that is shown in thousands. */
export const MIN_THOUSAND_AMOUNT = 1_000;

/** Extra height that a screen scrolls by when the keyboard is open. */
export const ANDROID_KEYBOARD_OFFSET = 80;
export const IOS_KEYBOARD_OFFSET = 0;

export const TEXT_AREA_INPUT_IOS_PADDING = 5;
export const SWITCH_IOS_PADDING = 16;
export const SWITCH_ANDROID_PADDING = 10;

// The marks on the track of the catalogue's slider
export const STEP_SLIDER_DEMO_0 = 0;
export const STEP_SLIDER_DEMO_5 = 5;
export const STEP_SLIDER_DEMO_10 = 10;
export const STEP_SLIDER_DEMO_15 = 15;
export const STEP_SLIDER_DEMO_20 = 20;
/** Sliders with decimals show hundredths. */
export const SLIDER_DECIMAL_ROUNDING = 100;

export const TIMELINE_SPACE_BETWEEN_DEFAULT = 40;
export const BORDER_WIDTH = 0;

export const TOAST_TIMEOUT = 3000;
export const TOAST_DEFAULT_OFFSET = 80;

/** The letters of an option's name that a select shows. */
export const TEXT_WRAP_LIMIT = 90;

// A long list of tags opens with its first options and gets the others a moment later.
export const MAX_RADIO_OPTIONS_IN_TAG = 20;
export const DELAY_LARGE_DATA_LOAD = 1000;

export const ALLOCATION_BAR_BLOCK_HEIGHT = 4;
export const ALLOCATION_BAR_BLOCK_SPACE = 2;
