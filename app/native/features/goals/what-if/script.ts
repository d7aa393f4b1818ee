import {BUTTON_CATEGORY_BREAK_BUTTON, BUTTON_CATEGORY_MENU, WHAT_NEXT} from './constants';
import type {ChatPrompt, PromptGroup, SegmentTable} from './records';

// The words in which the scripts are written.

/** Labels by their keys, in order. */
type Buttons = Record<string, string>;

const card = (description: string, buttons: Buttons): ChatPrompt => ({
  type: 'cta',
  description,
  ctaName: Object.entries(buttons).map(([key, name]) => ({key, name, buttonType: 'primary'})),
});

export const user = (description: string): ChatPrompt => ({role: 'user', description});

/** The guide goes on speaking. */
export const more = (description: string | string[], alternatives?: string[]): ChatPrompt => ({
  description,
  ...(alternatives && {alternatives}),
});

/** The guide begins to speak. */
export const bot = (description: string, alternatives?: string[]): ChatPrompt => ({
  ...more(description, alternatives),
  icon: true,
});

export const whatNext = (buttons: Buttons) => card(WHAT_NEXT, buttons);

export const menu = (heading: string, buttons: Buttons): ChatPrompt => ({
  ...card(heading, buttons),
  category: BUTTON_CATEGORY_MENU,
});

/** A single button that lets the investor catch up with reading. */
export const pause = (key: string, label: string): ChatPrompt => ({
  ...card('no-description', {[key]: label}),
  category: BUTTON_CATEGORY_BREAK_BUTTON,
});

export const group = (...prompts: ChatPrompt[]): PromptGroup =>
  Object.fromEntries(prompts.map((prompt, index) => [`prompt${index}`, prompt]));

export function whenNotMet(...prompts: ChatPrompt[]): SegmentTable {
  const wordings = [group(...prompts)];
  return {potential_user: wordings, non_potential_user: wordings};
}

export const whenMet = (...prompts: ChatPrompt[]): SegmentTable => ({fully_met_user: [group(...prompts)]});

export const GREETING = bot('Hello there! This is your Kovantra guide.\n\nIt’s great to have you here 🌸');
export const CHOOSE = 'Choose one of the options';
export const PROCEED = 'Sure, let’s proceed';
export const EXPLORE = {explore: 'Explore other options'};
export const UNDERSTOOD = {close: 'Understood. End chat 👍', ...EXPLORE};
