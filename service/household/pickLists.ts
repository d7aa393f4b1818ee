/**
 * Builds the option lists for the forms once, when the module loads; an entry has a kind and items
 * with a code and a label. Plain lists go through list and item, which derive codes from labels,
 * while lists such as the income brackets spell out both. Countries come from testing letter pairs
 * against the runtime's own region names, so they follow its locale data, with India sorted to the
 * top. 'country' and 'fatca_country' hold the very same array, so changing one in place changes
 * the other.
 */
type Item = {code: string; label: string};

/**
 * Lowercases the label and turns spaces into underscores: 'Voter ID Card' gives 'voter_id_card'.
 * Rewording a label therefore changes its code too.
 */
const item = (label: string): Item => ({code: label.toLowerCase().replaceAll(' ', '_'), label});
const list = (kind: string, labels: string[]) => ({kind, items: labels.map(item)});

/**
 * For a well-formed code without a name, of() answers the code itself, which is why countries
 * whose label equals their code are dropped.
 */
const regions = new Intl.DisplayNames('en', {type: 'region'});
/**
 * Wins over the runtime's name, and so also decides the place in the sorted list.
 */
const LONG_NAMES: Record<string, string> = {US: 'United States of America'};
/**
 * Character codes 65 to 90, A to Z. Paired with one another they give 26 × 26 = 676 candidates for
 * the filter.
 */
const letters = Array.from({length: 26}, (_, index) => String.fromCharCode(65 + index));
/** A withdrawn code stands for the country of today, which has one of its own. */
const isCurrent = (code: string) => Intl.getCanonicalLocales(`und-${code}`)[0] === `und-${code}`;
/** Every two-letter code that names a country. */
const countries = letters
  .flatMap(first => letters.map(second => first + second))
  .map(code => ({code, label: LONG_NAMES[code] ?? regions.of(code) ?? code}))
  .filter(({code, label}) => label !== code && isCurrent(code) && !/^(EU|EZ|UN|XA|XB|ZZ|QO)$/.test(code))
  .sort((a, b) => Number(b.code === 'IN') - Number(a.code === 'IN') || a.label.localeCompare(b.label));

/**
 * The code alone doesn't identify a row: 'nro:savings' occurs three times. It takes the
 * applicability as well to tell them apart.
 */
const accountType = (citizenship: string, resident: string, bank: string, type: string, label: string) => ({
  applicability: {member_citizenship_type: citizenship, member_resident_type: resident},
  code: `${bank}:${type}`,
  label,
  meta: {bank_account_resident_type: bank, bank_account_type: type},
});

/**
 * Shared by the nominee and primary member lists, so an addition here reaches both.
 */
const RELATIVES = [
  'Mother',
  'Father',
  'Wife',
  'Son',
  'Daughter',
  'Sister',
  'Grand Father',
  'Niece',
  'Friend',
  'Nephew',
  'Aunt',
  'Brother',
  'Uncle',
  'Husband',
  'Grand Mother',
  'Grand Daughter',
  'Grand Son',
];

/** What the forms of the registration let people choose from. */
export const pickLists = [
  {kind: 'country', items: countries},
  {kind: 'fatca_country', items: countries},
  list('gender', ['Male', 'Female', 'Transgender']),
  list('marital_status', ['Single', 'Married', 'Other']),
  list('nominee_relationship', RELATIVES),
  list('primary_member_relationship', RELATIVES),
  list('guardian_relationship', ['Mother', 'Father', 'Legal Guardian']),
  {
    kind: 'address_labels',
    items: [
      {code: 'aadhaar_card', label: 'Aadhaar Card (UID)'},
      ...[
        'Driving License',
        'Gas Bill',
        'Voter ID Card',
        'Passport',
        'Electricity Bill',
        'Landline Bill',
      ].map(item),
    ],
  },
  {
    kind: 'bank_account_type',
    items: [
      accountType('indian', 'resident', 'resident', 'savings', 'Savings'),
      accountType('indian', 'resident', 'resident', 'current', 'Current'),
      accountType('indian', 'non_resident', 'nro', 'savings', 'NRO'),
      accountType('indian', 'non_resident', 'nre', 'savings', 'NRE'),
      accountType('pio_oci', 'resident', 'resident', 'savings', 'Savings'),
      accountType('pio_oci', 'resident', 'nro', 'savings', 'NRO'),
      accountType('pio_oci', 'non_resident', 'nro', 'savings', 'NRO'),
      accountType('pio_oci', 'non_resident', 'nre', 'savings', 'NRE'),
    ],
  },
  list('bank_account_proof', ['Cancelled Cheque', 'Bank Statement']),
  list('source_of_wealth', [
    'Ancestral Property',
    'Business Income',
    'Gift',
    'Others',
    'Prize Money',
    'Rental Income',
    'Royalty',
    'Salary',
  ]),
  list('occupation', [
    'Agriculturist',
    'Business',
    'Doctor',
    'Forex Dealer',
    'Government Service',
    'Housewife',
    'Others',
    'Private Sector Service',
    'Professional',
    'Public Sector Service',
    'Retired',
    'Service',
    'Student',
  ]),
  {
    kind: 'income_bracket',
    items: [
      {code: 'below_one', label: 'Less than 1 Lakh'},
      {code: 'one_to_five', label: '1 - 5 Lacs'},
      {code: 'five_to_ten', label: '5 - 10 Lacs'},
      {code: 'ten_to_twenty_five', label: '10 - 25 Lacs'},
      {code: 'twenty_five_to_hundred', label: '25 Lacs - 1 Crore'},
      {code: 'above_hundred', label: 'More than 1 Crore'},
    ],
  },
];
