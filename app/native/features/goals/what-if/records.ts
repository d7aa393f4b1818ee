export type ChatPromptButton = {key: string; name: string; buttonType: 'primary'};

/** One message of the chat. In a script its texts hold placeholders: a dollar sign and a name. */
export type ChatPrompt = {
  /** Without it, the guide speaks. */
  role?: 'user';
  /** The guide's avatar stands beside the message. */
  icon?: boolean;
  type?: 'cta' | 'stories' | 'default';
  /** The story's key. */
  key?: string;
  subType?: 'images';
  description?: string | string[];
  /** Bullets; an empty one isn't shown. */
  alternatives?: string[];
  /** More bullets, between the commas of its first text. */
  stringAlternatives?: string[];
  note?: string;
  category?: 'menu' | 'break-button';
  ctaName?: ChatPromptButton[];
};

/** Messages in the order of their names: "prompt0", "prompt1" and so on. */
export type PromptGroup = Record<string, ChatPrompt>;

export type Segment = 'potential_user' | 'non_potential_user' | 'fully_met_user';

/** The wordings of a group for each segment that ever gets it. The first one is played. */
export type SegmentTable = Partial<Record<Segment, PromptGroup[]>>;

/** Empty while the menu is shown. */
export type WhatIfType =
  '' | 'retirement' | 'real_estate' | 'withdrawal' | 'how_sip_calculated' | 'fp-creation';
