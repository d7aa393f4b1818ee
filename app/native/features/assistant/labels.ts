import type {AssistantEntry} from './records';

export const ASSISTANT_LABELS = {
  EXPLORE_FEATURES: '🌟 Explore Features',
  RISK_PROFILE: '🛡️ Risk Profile',
  FINANCIAL_PLANNING: '📈 Financial Planning',
  AMA_QUESTIONS: '❓ Ask Your Expert',
  MASTER_ASSISTANT: '🗄️ Master Assistant',
};

const described = (title: string, line: string) => `${title}  \n      ${line}`;

const DESCRIPTIONS = new Map([
  [
    ASSISTANT_LABELS.EXPLORE_FEATURES,
    described(
      '🌟 **Explore Features**',
      'Discover the platform’s capabilities and explore the services available to help you make the most of your experience.',
    ),
  ],
  [
    ASSISTANT_LABELS.RISK_PROFILE,
    described(
      '🛡️ **Risk Profile**',
      'Understand your investment risk tolerance and receive personalized recommendations tailored to your financial goals.',
    ),
  ],
  [
    ASSISTANT_LABELS.FINANCIAL_PLANNING,
    described(
      '📈 **Financial Planning**',
      'Access tools and guidance to create, manage, and optimize your financial plans for long-term success.',
    ),
  ],
  [
    ASSISTANT_LABELS.AMA_QUESTIONS,
    described(
      '❓ **Ask an Expert**',
      'Get answers to your specific queries and receive expert guidance tailored to your needs.',
    ),
  ],
  [
    ASSISTANT_LABELS.MASTER_ASSISTANT,
    described(
      '🗄️ **Master Assistant**',
      'You are an **Orchestrator Agent** responsible for routing user queries to the most relevant specialized agent. Your role is to identify and direct the query to the appropriate assistant.',
    ),
  ],
]);

/** What the chat says after this assistant is chosen. */
export const getAssistantDescription = (label: string) =>
  DESCRIPTIONS.get(label) ?? '🔍 Explore and discover features to get started on your journey!';

const MATCHING_ORDER = [
  'AMA_QUESTIONS',
  'FINANCIAL_PLANNING',
  'EXPLORE_FEATURES',
  'RISK_PROFILE',
  'MASTER_ASSISTANT',
] as const;

/** The role of the assistant with this label. Emojis are ignored, because the label on the advisory tab has none. */
export const roleOf = (label: string) =>
  MATCHING_ORDER.find(role => label.includes(ASSISTANT_LABELS[role].replace(/^\S+ /, ''))) ??
  'EXPLORE_FEATURES';

/** With their emojis and without. The chat shows a label as its own words, so no link may make one up. */
const KNOWN: unknown[] = Object.values(ASSISTANT_LABELS).flatMap(label => [
  label,
  label.replace(/^\S+ /, ''),
]);

const isEntry = (entry?: Partial<AssistantEntry> | null) =>
  KNOWN.includes(entry?.label) && typeof entry?.assistantId === 'string' && !!entry.assistantId;

/** The assistants listed in the route's parameter; empty if it can't be read. */
export function entriesIn(assistance = '[]'): AssistantEntry[] {
  try {
    return JSON.parse(decodeURIComponent(assistance)).filter(isEntry);
  } catch {
    return [];
  }
}
