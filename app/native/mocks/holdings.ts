/** The parts of a whole, largest first. They add up to it exactly, and none is much below the `least`. */
export function shares(whole: number, count: number, decimals: number, least = 0) {
  // Amounts are counted in whole units of the last decimal, so 3 decimals give 1000 units to one.
  // `whole` must itself fit that many decimals for the parts to add up to it.
  const unit = 10 ** decimals;
  // The rounded running total after so many parts. Rounding totals instead of parts is what keeps
  // the sum exact, as neighbouring differences cancel out. With a whole of 100, 4 parts and no
  // decimals, the totals 44, 75, 94 and 100 give parts of 44, 31, 19 and 6.
  const upTo = (parts: number) =>
    Math.round(unit * (least * parts + (whole - least * count) * (1 - (1 - parts / count) ** 2)));
  // Rounding can put a part slightly above the one before it, hence the sort.
  return Array.from({length: count}, (_, part) => (upTo(part + 1) - upTo(part)) / unit).sort((a, b) => b - a);
}

const businesses = ['Bank', 'Housing Finance', 'Power', 'Roadways', 'Capital'];
/**
 * Order matters: `holding` derives company ids from positions in `issuers`, so a name inserted
 * midway renumbers those after it.
 */
const companies = businesses.flatMap(business =>
  ['Tapti', 'Narmada', 'Kaveri', 'Godavari', 'Tungabhadra', 'Meghna'].map(river => `${river} ${business}`),
);

const governments = ['GOI', 'Reserve Bank of India', 'Maharashtra', 'Gujarat', 'Karnataka'];

/** Who debt funds lend to. */
export const issuers = [...governments, ...companies];

const companyPapers = {
  CD: 'Certificate of Deposit',
  CP: 'Commercial Paper',
  NCD: 'Non Convertible Debenture',
  Debenture: 'Debenture',
  Bonds: 'Bonds',
  'Bonds/NCD': 'Bonds/NCDs',
  'Ad.Tier 2 Bnd': 'Additional Tier 2 Bond',
  FRB: 'Floating Rate Bond',
  FRD: 'Floating Rate Debenture',
  FRN: 'Floating Rate Notes',
  ZCB: 'Zero Coupon Bonds',
  FD: 'Fixed Deposits',
  'Money Mkt': 'Money Market',
  'Sec. Debt': 'Securitised Debt',
};

const governmentPapers = {
  'T-Bills': 'Treasury Bills',
  'GOI Sec': 'GOI Securities',
  SDL: 'State Development Loan',
};

const cash = {
  Repo: 'Repo',
  'Reverse Repo': 'Reverse Repo',
  NCA: 'Net Current Assets',
  'Net Receivables': 'Net Receivables',
};

const AIF = 'Alternative Investment Fund';

const instruments = {...governmentPapers, ...companyPapers, IRS: 'Interest Rate Swap', AIF, ...cash};

type Instrument = keyof typeof instruments;

const OTHERS = 5142;

/** One position of a fund; an issuer may stand behind several. */
export function holding(instrument: Instrument, percentage: number, issuer = 'Others') {
  const isCash = instrument in cash;
  return {
    company_id: issuer === 'Others' ? OTHERS : 5001 + issuers.indexOf(issuer),
    name: issuer,
    instrument_abv: instrument as string,
    instrument_desc: instruments[instrument],
    instrument_type: isCash ? 'Cash & Cash Equivalent' : instrument === 'AIF' ? AIF : 'Debt',
    instrument_asset_class: isCash ? 'CASH' : 'DEBT',
    percentage,
  };
}

/**
 * Governments that are missing here, the three states, get "SDL".
 */
const papersOfGovernments: Record<string, Instrument> = {GOI: 'GOI Sec', 'Reserve Bank of India': 'T-Bills'};
const papers = Object.keys(companyPapers) as (keyof typeof companyPapers)[];

/** Loans to all issuers in turn, in papers of all kinds. */
export const debtHoldings = (whole: number, count: number) =>
  shares(whole, count, 3, 0.02).map((percentage, index) => {
    // Starts again with the first issuer after all 35 have had a turn.
    const place = index % issuers.length;
    const issuer = issuers[place] ?? '';
    // The paper follows `index`, not `place`, so a returning issuer gets another paper: Tapti Bank
    // has "Bonds/NCD" at index 5 and "Money Mkt" at index 40.
    const paper =
      place < governments.length
        ? (papersOfGovernments[issuer] ?? 'SDL')
        : (papers[index % papers.length] ?? 'Bonds');
    return holding(paper, percentage, issuer);
  });
