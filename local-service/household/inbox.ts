/*
 * Makes up an inbox the first time an account asks for one, and afterwards returns that same
 * inbox. The household decides whether it holds messages at all. Ids come from the account and the
 * message's position, and times count back from the visitor's own clock.
 */
import {now, perVisitor, type Visitor} from '../visitor';
import {householdFor} from './household';
import {idFor} from './ids';

const MESSAGES = [
  [
    'SIP successful',
    'Your monthly investment was made. See the new units in your portfolio.',
    'transactions_screen',
  ],
  [
    'SIP due in 3 days',
    'Keep enough money in your bank account for the next instalment.',
    'transactions_screen',
  ],
  ['Statement ready', 'Your account statement for last month has been sent to your email address.', ''],
  ['Know your risk profile', 'Answer nine questions and get a strategy that suits you.', 'survey'],
] as const;
const COUNT = 14;
const UNREAD = 3;
const DAY = 86_400_000;

/**
 * Stretches milliseconds to six decimals: 09:30:00.125Z becomes 09:30:00.125000Z.
 */
const stamp = (time: number) => new Date(time).toISOString().replace('Z', '000Z');

/** Fourteen messages, one every five days; the newest are unread. */
function fill(lead: string, time: number) {
  return Array.from({length: COUNT}, (_, index) => {
    const [title, description, screen] = MESSAGES[index % MESSAGES.length] ?? MESSAGES[0];
    // The extra tenth of a day puts the newest message 2.4 hours in the past; the next one is 5.1
    // days old.
    const created_at = stamp(time - (index * 5 + 0.1) * DAY);
    return {
      id: idFor(`${lead} message ${index}`),
      kind: 'inbox_message',
      lead_id: lead,
      title,
      description,
      read: index >= UNREAD,
      archived: false,
      created_at,
      updated_at: created_at,
      version: 1,
      message_payload: {
        type: 'transaction_processed',
        icon_link: '',
        link: screen && `kovantra://go/${screen}`,
      },
    };
  });
}

const inboxes = perVisitor(() => new Map<string, {messages: ReturnType<typeof fill>; seenAt: string}>());

export function inboxOf(visitor: Visitor, lead: string) {
  const time = now(visitor).getTime();
  // Somebody who has never invested has no messages.
  const isInvestor = householdFor(visitor, lead).instructions.some(({outside}) => !outside);
  // Investments count only on the first call: a stored inbox, even an empty one, is returned as it
  // is.
  const inbox = inboxes(visitor).get(lead) ?? {
    messages: isInvestor ? fill(lead, time) : [],
    seenAt: stamp(time - 6 * DAY),
  };
  inboxes(visitor).set(lead, inbox);
  return inbox;
}
