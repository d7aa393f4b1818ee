import type {CollapsibleOption} from '#/components/primary/vantile/accordions/CollapsibleComponent';
import {formatInIndia} from '#/domain/indianTime';
import {roundOffToTwo} from '#/domain/utilities';
import {
  getFirstInvestment,
  getRealisedGains,
  getUnRealisedGains,
  getXirrByFolio,
} from '#/features/portfolio/wealth/holdings';
import type {RootState} from '#/state/store';
import {rupees} from '../amounts';
import type {WithdrawHolding} from '../records';
import {getGainOrLossColor} from '../taxChart';

/** What the portfolio knows of a holding, beyond what can be withdrawn. */
export const historyOf = (state: RootState, {folio_number, scheme_code}: WithdrawHolding) => ({
  realised: Number(getRealisedGains(state, folio_number, scheme_code)) || 0,
  unrealised: Number(getUnRealisedGains(state, folio_number, scheme_code)) || 0,
  xirr: Number(getXirrByFolio(state, folio_number, scheme_code)) || 0,
  since: getFirstInvestment(state, folio_number, scheme_code),
});

const fact = (
  name: string,
  value: string,
  valueColor?: string,
  parts?: Record<string, number | undefined>,
) => ({
  key: name,
  headingColumn: {name, value, valueColor},
  expandedColumn:
    parts && Object.entries(parts).map(([part, amount]) => ({name: part, value: rupees(amount)})),
});

export function holdingFacts(
  holding: WithdrawHolding,
  {realised, unrealised, xirr, since}: ReturnType<typeof historyOf>,
): CollapsibleOption[] {
  const gains = realised + unrealised;
  const shortTerm = Number(holding.net_unrealized_short_term_capital_gains) || 0;
  const longTerm = Number(holding.net_unrealized_long_term_capital_gains) || 0;
  const nav = Number(holding.current_value) / Number(holding.units_held);
  return [
    fact('Current Value', rupees(holding.current_value), undefined, {
      'Money Put in': holding.amount_invested,
    }),
    fact('Total Gains', rupees(gains), getGainOrLossColor(gains), {
      'Realised Gains': realised,
      'Unrealised Gains': unrealised,
    }),
    fact('XIRR', xirr ? `${roundOffToTwo(xirr) || 0} %` : '-', getGainOrLossColor(xirr)),
    {
      ...fact('Capital Gains', rupees(shortTerm + longTerm), undefined, {
        'Short Term Capital Gains': shortTerm,
        'Long Term Capital Gains': longTerm,
      }),
      hide: !shortTerm && !longTerm,
    },
    fact('Units Holding', String(roundOffToTwo(holding.net_units_held))),
    fact('First Investment', formatInIndia(since, 'MMM DD, YYYY') || '-'),
    fact('Current NAV', Number.isFinite(nav) ? String(roundOffToTwo(nav)) : '-'),
    fact('Folio Number', holding.folio_number),
  ];
}
