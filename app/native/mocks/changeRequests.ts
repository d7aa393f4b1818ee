/*
 * Produces the answers about change requests by sending variations of one base record through
 * request and wrapping the outcome with answer. The step-by-step answers all derive from filed, so
 * they share its id and creation time, and that same request turns up again within the list. The
 * list joins three individually written entries with a chain generated from filing times.
 * Definitions build on one another as the module loads, so filed, SENT and submitted must come
 * before what spreads them.
 */
import {contact, family} from './family';
import {hexId, uuid} from './records';

// Requests to the fund houses to change what they know of a member: one at its successive steps, and all that were filed.

type Folio = {amc_code: string; folio_number: string};

const folio = (amc_code: string, folio_number: string): Folio => ({amc_code, folio_number});
const folios = [folio('128', '77201943'), folio('128', '77201988'), folio('K', '5540217/31')];

/**
 * toISOString writes milliseconds, which are cut so that results look like the literals used here:
 * 09:14:32Z plus 80 gives 09:15:52Z. Negative seconds go back in time, and text that is not a date
 * throws.
 */
const secondsAfter = (instant: string, seconds: number) =>
  new Date(Date.parse(instant) + seconds * 1000).toISOString().replace('.000', '');

type State = 'prepared' | 'submitted' | 'pending' | 'rejected' | 'expired';

type Request = {
  number: number;
  created: string;
  updated?: string;
  type: 'phone' | 'email' | 'nominee' | 'address';
  item: object;
  state: State;
  otp?: {required: boolean; sent_at: string | null};
  /** What is on record; the service may leave the number out. */
  known?: {email?: string | null; mobile?: string | null};
  memberId?: string;
  folios?: Folio[];
};

/** What the service calls an NFT. */
const request = ({
  number,
  created,
  updated = created,
  type,
  item,
  state,
  otp = {required: false, sent_at: null},
  known = {mobile: contact.mobile},
  memberId = family.holder.id,
  folios: own = folios,
}: Request) => ({
  created_at: created,
  email: known.email ?? null,
  folios: own,
  id: uuid(number),
  item,
  kind: 'nft',
  member_id: memberId,
  ...('mobile' in known && {mobile: known.mobile}),
  nft_state: state,
  nft_type: type,
  otp,
  updated_at: updated,
});

/**
 * The region code is kept apart from the number, so communication_id holds the bare ten digits.
 */
const newMobile = (communication_id: string) => ({
  communication_id,
  contact_type: 'mobile_number',
  kind: 'contact',
  region_code: '91',
});
const newEmail = {communication_id: 'arjun.new@example.com', contact_type: 'email', kind: 'contact'};

/**
 * Always one nominee with the whole 100 percent. The caller passes null for an index or PAN that
 * is not there.
 */
const nominee = (own: {
  full_name: string;
  dob: string;
  index: number | null;
  pan_number: string | null;
  relationship: string;
}) => ({
  kind: 'nominee',
  nominees: [
    {
      address: '12 Tulsi Lane, Deccan Gymkhana, Pune 411004',
      dob: own.dob,
      full_name: own.full_name,
      gender: 'male',
      guardian_name: null,
      guardian_relationship: null,
      index: own.index,
      pan_number: own.pan_number,
      percentage: 100,
      relationship: own.relationship,
    },
  ],
});

const MOBILES = ['9000000103', '9000000104'] as const;

/**
 * The const assertion keeps 'phone' and 'prepared' as literal types; as plain strings they would
 * not fit what request accepts.
 */
const filed = {
  number: 0x741,
  created: '2023-12-02T09:14:32Z',
  type: 'phone',
  item: newMobile(MOBILES[0]),
  state: 'prepared',
} as const;

/**
 * Doubles as the time of the last update in submitted, so the sending of the password and the
 * change of state coincide.
 */
const SENT = secondsAfter(filed.created, 80);
const submitted = {
  ...filed,
  state: 'submitted',
  updated: SENT,
  otp: {required: true, sent_at: SENT},
} as const;

/**
 * The type parameter preserves the exact shape of the data for importers. The method is that of a
 * single request unless given, and the list passes its own.
 */
const answer = <Data>(context: string, id: number, data: Data, method = 'nft.get') => ({
  api_version: '1.0.0',
  context,
  data,
  id: hexId(id),
  method,
});

/**
 * Both creation answers carry 0x742 and the later steps 0x743. That number names the answer; the
 * request inside keeps 0x741 throughout.
 */
export const createNftMock = answer('Create NFT', 0x742, request(filed));

/**
 * The known details given here replace the default as a whole, so this record has an email and no
 * mobile key at all.
 */
export const createNomineeNftMock = answer(
  'Create NFT',
  0x742,
  request({
    ...filed,
    type: 'nominee',
    item: nominee({
      full_name: family.father.name,
      dob: family.father.dateOfBirth,
      index: 1,
      pan_number: family.father.pan,
      relationship: 'father',
    }),
    known: {email: contact.email},
  }),
);

export const submitNftMock = answer('Submit NFT status', 0x743, request(submitted));

/** One password was right, another is still asked for. */
export const verifyNftOtpAuthMock = answer('Verify NFT with OTP', 0x743, request(submitted));

/**
 * Nothing more is asked for, yet sent_at stays, so required is the field that tells whether a
 * password is still due.
 */
export const verifyNftOtpMock = answer(
  'Verify NFT with OTP',
  0x743,
  request({...submitted, state: 'pending', otp: {required: false, sent_at: SENT}}),
);

export const refreshStatusMock = answer(
  'Refresh NFT status',
  0x743,
  request({...submitted, state: 'rejected'}),
);

/**
 * Replaces the item as well, so this expired request names the second number while the earlier
 * steps name the first.
 */
export const expireNftMock = answer(
  'Expire NFT',
  0x743,
  request({...submitted, state: 'expired', item: newMobile(MOBILES[1])}),
);

/** When the later ones of the list were filed, newest first. */
const filingTimes = [
  '2023-12-05T12:40:11Z',
  '2023-12-05T12:31:50Z',
  '2023-12-05T07:02:27Z',
  '2023-12-04T15:48:09Z',
  '2023-12-04T15:45:30Z',
  '2023-12-04T06:20:44Z',
  '2023-12-03T10:11:58Z',
  secondsAfter(filed.created, 120),
  filed.created,
  '2023-12-02T08:59:03Z',
  '2023-12-02T08:41:36Z',
  '2023-12-01T17:25:19Z',
  '2023-12-01T17:21:02Z',
  '2023-12-01T13:33:47Z',
  '2023-12-01T11:08:15Z',
  '2023-12-01T11:05:21Z',
];

/**
 * Must stay below the shortest interval between two filings, or a request would be closed before
 * it was created. The 120 seconds after filed.created leave 80.
 */
const SECONDS_BETWEEN = 40;

/** Each was closed moments before the next one was filed. */
const later = filingTimes.map((created, index) => {
  // As the newest comes first, the request filed next is the previous entry. The first entry has
  // none, and its undefined update time falls back to the creation time in request.
  const next = filingTimes[index - 1];
  // The entry created together with filed takes over its number, so list and single answers show
  // the same id. It is closed at 120 - 40 = 80 seconds, which is the instant SENT.
  const base = {
    number: created === filed.created ? filed.number : 0x750 + index,
    created,
    updated: next && secondsAfter(next, -SECONDS_BETWEEN),
  };
  // The newest is the one still open; those below it are expired or, in one case, rejected.
  if (!next)
    return request({...base, type: 'email', item: newEmail, state: 'pending', known: {email: contact.email}});
  // The oldest differs in shape: its email contact carries a region_code of null, and both known
  // details are present.
  if (index === filingTimes.length - 1)
    return request({
      ...base,
      type: 'email',
      item: {...newEmail, region_code: null},
      state: 'expired',
      known: {email: contact.email, mobile: contact.mobile},
    });
  // The numbers alternate, odd positions taking the second. The filed request stands at index 8
  // and so gets the first number, as in its own definition.
  return request({
    ...base,
    type: 'phone',
    item: newMobile(MOBILES[index % 2 ? 1 : 0]),
    state: index === filingTimes.length - 2 ? 'rejected' : 'expired',
  });
});

/**
 * The moment of the password, around which its request is placed: created a minute before, at
 * 10:16:05, and closed 15 minutes after, at 10:32:05.
 */
const RESENT = '2024-02-12T10:17:05Z';

/**
 * The entries differ in shape on purpose for readers of the list: the nominee request has mobile
 * present but null, the address request belongs to the spouse and names other folios, and
 * status_details appears on these two alone. The generated chain has to stay last and in order,
 * since the tests reach into it by position.
 */
export const nftListMock = answer(
  'NFT list',
  0x744,
  {
    current_item_count: 17,
    items: [
      {
        ...request({
          number: 0x745,
          created: '2025-01-16T06:52:38Z',
          type: 'nominee',
          item: nominee({
            full_name: 'Asha Deshmukh',
            dob: '1990-03-18',
            index: null,
            pan_number: null,
            relationship: 'sister',
          }),
          state: 'pending',
          known: {email: contact.email, mobile: null},
          folios: [...folios, ...[1, 2, 3, 4, 5, 6].map(last => folio('H', `1827364${last}`))],
        }),
        status_details: [],
      },
      {
        ...request({
          number: 0x746,
          created: '2024-11-07T12:05:51Z',
          type: 'address',
          item: {
            state_name: 'Maharashtra',
            kind: 'address',
            address_label: 'driving_license',
            address_type: 'resident',
            city_name: 'Pune',
            country_name: 'India',
            pincode: '411004',
            premises: '12 Tulsi Lane',
            state_code: null,
            address_proof_expiry_date: '2031-08-30',
          },
          state: 'prepared',
          memberId: family.spouse.id,
          known: {email: contact.email, mobile: contact.mobile},
          folios: [folio('B', '1043290011'), folio('H', '18290017'), folio('CRF', '1098765')],
        }),
        status_details: [],
      },
      request({
        number: 0x747,
        created: secondsAfter(RESENT, -60),
        updated: secondsAfter(RESENT, 900),
        type: 'phone',
        item: newMobile(MOBILES[0]),
        state: 'expired',
        otp: {required: true, sent_at: RESENT},
        folios: folios.slice(1),
      }),
      ...later,
    ],
    kind: 'nft',
    next_link: null,
    per_page: 50,
    previous_link: null,
    start_index: 1,
    total_items: 17,
  },
  'nft.list',
);

/** A member can have one change under way. */
export const nftErrorMock = {
  error: {
    code: 422,
    errors: [
      {
        domain: 'clientmaster',
        location: '/data/member_id',
        location_type: 'json_pointer',
        message: 'Request in progress',
        reason: 'unique',
      },
    ],
  },
};
