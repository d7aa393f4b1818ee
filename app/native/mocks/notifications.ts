/*
 * Builds sample answers for a notification inbox: a page of four messages, overall counts, the
 * reply to marking as read, what was last seen, sending a one-time code, and contact preferences.
 * The message builder derives both the read flag and the update time from one optional reading
 * time, and the page then counts its unseen messages from those flags. The overall counts are
 * fixed figures that don't follow the list.
 */
import {family} from './family';
import {ASSETS, SITE, uuid} from './records';

const LEAD = uuid(0x200);

const memberScreen = JSON.stringify({path: 'member_screen', params: {memberId: family.holder.id}});
const investment = `${SITE}/investments/${uuid(0x761)}/edit-new`;
/**
 * Only the deep link is encoded, because it has a query of its own with JSON in it that must stay
 * inside one parameter. The web address goes in as it is, so its value ends at the next ampersand
 * and offering, source and action belong to the outer link.
 */
const APP_LINK = [
  `${SITE}/app_link?deeplink=${encodeURIComponent(`kovantra://kovantra/invest?redirect_path=${memberScreen}`)}`,
  `weblink=${investment}?investor_id=${family.holder.id}`,
  'offering=elss',
  'source=calendar',
  'action=change',
].join('&');

type Labels = {
  account_name: string;
  bank_account_number: string;
  citizenship_type: 'foreign_national' | 'indian';
  resident_type: 'non_resident';
};

type MessageOptions = {
  number: number;
  time: string;
  /** When it was read. */
  readAt?: string;
  title?: string;
  icon?: string;
  link?: string;
  labels?: Labels;
};

/**
 * Leaving out readAt makes the message unread and sets updated_at to the creation time. The
 * default link applies only when link is left out, so an empty string stays empty, and labels is
 * absent from the payload unless given. Numbers above 16 would reuse transaction numbers: 17 gives
 * 0x781, which is also the transaction of message 1.
 */
const message = ({number, time, readAt, title, icon, link = APP_LINK, labels}: MessageOptions) => ({
  archived: false,
  created_at: `2023-08-21T${time}Z`,
  description: 'ecas uploaded successfully.',
  id: uuid(0x770 + number),
  kind: 'inbox_message',
  lead_id: LEAD,
  message_payload: {
    amount: 50_000,
    icon_link: icon ? `${ASSETS}/assets/Notification/${icon}` : '',
    link,
    transaction_id: uuid(0x780 + number),
    transaction_status: 'string',
    type: 'transaction_processed',
    ...(labels && {labels}),
  },
  read: readAt !== undefined,
  title: title ?? 'ecas uploaded successfully',
  updated_at: `2023-08-21T${readAt ?? time}Z`,
  version: 1,
});

/**
 * Without as const both values would widen to string and no longer fit Labels when spread.
 */
const abroad = {citizenship_type: 'foreign_national', resident_type: 'non_resident'} as const;

/** Between them they have every kind of icon and of residence. */
const items = [
  message({
    number: 1,
    time: '11:42:07.318204',
    icon: 'PortfolioAudit.svg',
    labels: {account_name: '', bank_account_number: '4417', ...abroad},
  }),
  message({
    number: 2,
    time: '10:15:33.904116',
    labels: {account_name: family.holder.name, bank_account_number: '', ...abroad},
  }),
  message({number: 3, time: '09:20:51.027745', readAt: '09:48:12.550931'}),
  message({
    number: 4,
    time: '08:03:19.461880',
    readAt: '09:47:40.113702',
    title: 'quaterly portfolio audit report ready',
    icon: 'Account.png',
    link: '',
    labels: {
      account_name: family.spouse.name,
      bank_account_number: '2086',
      citizenship_type: 'indian',
      resident_type: 'non_resident',
    },
  }),
];

/**
 * Two of the four items have no reading time, so the unseen count is 2 and the next page starts at
 * 5.
 */
export const notificationsList = {
  data: {
    items,
    items_per_page: 10,
    kind: 'inbox',
    metadata: {messages_unseen_count: items.filter(({read}) => !read).length},
    next: {start_index: 1 + items.length},
    start_index: 1,
    total_items: items.length,
  },
};

export const notificationsCount = {
  data: {archived_count: 30, kind: 'inbox', total_items: 60, unread_count: 30},
};

export const notificationMarkAsRead = {data: {kind: 'inbox', updated_items: 0}};

const FIRST_SEEN = '2023-08-21T06:30:00.000000Z';

export const notificationsSeenCount = {
  data: {
    created_at: FIRST_SEEN,
    kind: 'lead',
    lead_id: LEAD,
    messages_last_seen_at: null,
    messages_seen_count: 5,
    updated_at: FIRST_SEEN,
  },
};

export const SendOtpMock = {
  api_version: '1.0',
  context: null,
  data: {
    otp: {kind: 'otp', scope: 'verify_new_contact', txn_id: uuid(0x762)},
    user: {communication_id: 'arjun.new@example.com', communication_type: 'email', kind: 'user'},
  },
  id: null,
  lang: 'en',
  method: 'otp.send.post',
};

export const GetNotificationPreferencesMock = {
  promotional_communications: {email: true, sms: false, whatsapp: false},
};
