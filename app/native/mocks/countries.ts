/**
 * Builds two lists of countries, as code and label, from compact text that is parsed once when the
 * module loads. The shared text feeds both lists. One list lets the older entries replace shared
 * ones with the same code and sorts by label, save for a few codes with a sort key of their own;
 * the other adds the newer entries, sorts by code and ends with a catch-all. Entries taken from
 * the shared text are the same objects in both lists, so changing one in place shows in both.
 */
type Country = {code: string; label: string};

/**
 * Entries are split at the bars, and trimming drops the line breaks and indents around them. The
 * code is the first two characters and the label starts at index 3, so "AD Andorra" gives AD and
 * Andorra. A label therefore can't contain a bar, and the text must not end with one: the blank
 * piece after it would become a country without code or label.
 */
const read = (text: string): Country[] =>
  text.split('|').map(entry => ({code: entry.trim().slice(0, 2), label: entry.trim().slice(3)}));

/**
 * None of these codes recurs in newer, so those two can be joined as they are. Codes that older
 * repeats have to be dropped from here first.
 */
const shared = read(`
  AD Andorra | AE United Arab Emirates | AF Afghanistan | AG Antigua And Barbuda | AI Anguilla | AL Albania |
  AM Armenia | AN Netherlands Antilles | AO Angola | AQ Antarctica | AR Argentina | AS American Samoa | AT Austria |
  AU Australia | AW Aruba | AZ Azerbaijan | BA Bosnia & Herzegowina | BB Barbados | BD Bangladesh | BE Belgium |
  BF Burkina Faso | BG Bulgaria | BH Bahrain | BI Burundi | BJ Benin | BM Bermuda | BN Brunei Darussalam | BO Bolivia |
  BR Brazil | BS Bahamas | BT Bhutan | BV Bouvet Island | BW Botswana | BY Belarus | BZ Belize | CA Canada |
  CC Cocos (Keeling) Islands | CF Central African Republic | CG Congo | CH Switzerland | CI Côte D'ivoire |
  CK Cook Islands | CL Chile | CM Cameroon | CN China | CO Colombia | CR Costa Rica | CU Cuba | CV Cape Verde |
  CX Christmas Island | CY Cyprus | CZ Czech Republic | DE Germany | DJ Djibouti | DK Denmark | DM Dominica |
  DO Dominican Republic | DZ Algeria | EC Ecuador | EE Estonia | EG Egypt | EH Western Sahara | ER Eritrea | ES Spain |
  ET Ethiopia | FI Finland | FJ Fiji | FK Falkland Islands (Malvinas) | FM Micronesia, Federated States Of |
  FO Faroe Islands | FR France | GA Gabon | GB United Kingdom | GD Grenada | GE Georgia | GF French Guiana | GH Ghana |
  GI Gibraltar | GL Greenland | GM Gambia | GN Guinea | GP Guadeloupe | GQ Equatorial Guinea | GR Greece |
  GT Guatemala | GU Guam | GW Guinea-Bissau | GY Guyana | HK Hong Kong | HM Heard And Mc Donald Islands | HN Honduras |
  HR Croatia (Local Name: Hrvatska) | HT Haiti | HU Hungary | ID Indonesia | IE Ireland | IL Israel | IN India |
  IO BIOT | IQ Iraq | IR Iran | IS Iceland | IT Italy | JM Jamaica | JO Jordan | JP Japan | KE Kenya | KG Kyrgyzstan |
  KH Cambodia | KI Kiribati | KM Comoros | KN Saint Kitts And Nevis | KP North Korea | KR Korea (S), Republic Of |
  KW Kuwait | KY Cayman Islands | KZ Kazakhstan | LA Laos | LB Lebanon | LC Saint Lucia | LI Liechtenstein |
  LK Sri Lanka | LR Liberia | LS Lesotho | LT Lithuania | LU Luxembourg | LV Latvia | LY Libyan Arab Jamahiriya |
  MA Morocco | MC Monaco | MD Moldova, Republic Of | MG Madagascar | MH Marshall Islands | MK Macedonia | ML Mali |
  MM Myanmar | MN Mongolia | MO Macao | MP Northern Mariana Islands | MQ Martinique | MR Mauritania | MS Montserrat |
  MT Malta | MU Mauritius | MV Maldives | MW Malawi | MX Mexico | MY Malaysia | MZ Mozambique | NA Namibia |
  NC New Caledonia | NE Niger | NF Norfolk Island | NG Nigeria | NI Nicaragua | NL Netherlands | NO Norway | NP Nepal |
  NR Nauru | NU Niue | NZ New Zealand | OM Oman | PA Panama | PE Peru | PF French Polynesia | PG Papua New Guinea |
  PH Philippines | PK Pakistan | PL Poland | PM St. Pierre And Miquelon | PN Pitcairn | PR Puerto Rico | PT Portugal |
  PW Palau | PY Paraguay | QA Qatar | RE Reunion | RO Romania | RU Russian Federation | RW Rwanda | SA Saudi Arabia |
  SB Solomon Islands | SC Seychelles | SD Sudan | SE Sweden | SG Singapore | SH St. Helena | SI Slovenia |
  SJ Svalbard and Jan Mayen | SK Slovakia | SL Sierra Leone | SM San Marino | SN Senegal | SO Somalia | SR Suriname |
  ST Sao Tome And Principe | SV El Salvador | SY Syrian Arab Republic | SZ Eswatini | TC Turks And Caicos Islands |
  TD Chad | TF TAAF | TG Togo | TH Thailand | TJ Tajikistan | TK Tokelau | TM Turkmenistan | TN Tunisia | TO Tonga |
  TR Turkey | TT Trinidad And Tobago | TV Tuvalu | TW Taiwan | TZ Tanzania | UA Ukraine | UG Uganda |
  US United States of America | UY Uruguay | UZ Uzbekistan | VA Vatican City | VC St. Vincent | VE Venezuela |
  VG Virgin Islands (British) | VI Virgin Islands (U.S.) | VN Viet Nam | VU Vanuatu | WF Wallis and Futuna | WS Samoa |
  YE Yemen | YT Mayotte | ZA South Africa | ZM Zambia | ZW Zimbabwe
`);

/** Young countries and small islands, which the older list lacks. */
const newer = read(`
  AX Aland Islands | BL Saint Barthelemy | BQ Bonaire, Sint Eustatius And Saba |
  CD Congo, The Democratic Republic Of The | CW Curacao | GG Guernsey |
  GS South Georgia And The South Sandwich Islands | IM Isle Of Man | JE Jersey | ME Montenegro | MF Saint Martin |
  PS Palestinian territories | RS Serbia | SS South Sudan | SX Sint Maarteen | TL Timor-Leste
`);

/** What the older list has alone, or names in full. */
const older = read(`
  CI Cote D'ivoire | FX France, Metropolitan | IO British Indian Ocean Territory | IR Iran (Islamic Republic Of) |
  KP Korea (N), Democratic Peoples Republic Of | LA Lao People's Democratic Republic |
  MK Macedonia, The Former Yugoslav Republic Of | MO Macau | SJ Svalbard And Jan Mayen Islands |
  SK Slovakia (Slovak Republic) | TF French Southern Territories | TP East Timor | TW Taiwan, Province Of China |
  TZ Tanzania, United Republic Of | UM United States Minor Outlying Islands | VA Vatican City State (Holy See) |
  VC Saint Vincent And The Grenadines | WF Wallis And Futuna Islands | YU Yugoslavia | ZR Zaire
`);

/**
 * Compares with plain <, by character code and not by locale, so capitals come before small
 * letters and accented letters after both. It never returns 0, so the keys within one list must
 * differ, as they do in both lists below.
 */
const by = (key: (country: Country) => string) => (a: Country, b: Country) => (key(a) < key(b) ? -1 : 1);

/** Three countries don't stand where their names would put them. */
const places: Record<string, string> = {IN: '', SG: 'Sweden+', US: 'Yugoslavia+'};

/**
 * Also holds codes that older has alone, such as ZR; they match nothing in shared, so the filter
 * simply passes them by.
 */
const olderCodes = new Set(older.map(({code}) => code));

/**
 * Filtering before the join leaves TW in the list once, with its longer label. Sorting sees the
 * label that won: KP goes in as "Korea (N), ..." and lands just before KR, "Korea (S), ...". A key
 * from places beats the label, so "Sweden+" puts SG after Sweden and before Switzerland.
 */
export const countries = [...shared.filter(({code}) => !olderCodes.has(code)), ...older].sort(
  by(({code, label}) => places[code] ?? label),
);

/**
 * The spread makes a new array, so sorting leaves shared as it was. BL, Saint Barthelemy, stands
 * between BJ and BM because the code decides. ZZ is added after the sort and closes the list.
 */
export const fatcaCountries = [
  ...[...shared, ...newer].sort(by(({code}) => code)),
  {code: 'ZZ', label: 'Others'},
];
