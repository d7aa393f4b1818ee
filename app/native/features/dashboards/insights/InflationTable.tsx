import {View} from 'react-native';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {GreenTick} from '#/components/icons/GreenTick';
import {Restriction} from '#/components/icons/Restriction';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {JourneyYear} from '#/features/portfolio/insights/investmentJourneyApi';
import {beatsInflation, rateOf} from './inflation';

type Year = Pick<JourneyYear, 'end_date' | 'fy_inflation_rate' | 'xirr'>;

/** The rate as the service writes it, or a dash if it is missing. */
const percent = (rate: Year['fy_inflation_rate'] | Year['xirr']) =>
  rateOf(rate) === undefined ? '–' : `${rate}%`;

function Verdict({year}: {year: Year}) {
  const isBeaten = beatsInflation(year);
  const label = isBeaten === undefined ? 'Not known' : isBeaten ? 'Beaten' : 'Not beaten';
  return (
    <View role="img" aria-label={label}>
      {isBeaten ? (
        <GreenTick />
      ) : isBeaten === undefined ? (
        <Restriction width={18} height={18} />
      ) : (
        <ErrorTransaction width={18} height={18} />
      )}
    </View>
  );
}

/** Returns against inflation, a row for each financial year. `returnsOf` names the middle column. */
export const InflationTable = ({returnsOf, years}: {returnsOf: string; years: readonly Year[]}) => (
  <View>
    <View style={[a.flexRow, a.gap8, a.pb12]}>
      {['Financial Year', returnsOf, 'Inflation Rate'].map((title, place) => (
        <View key={title} style={a.flexOne}>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak} textAlign={place ? 'right' : 'left'}>
            {title}
          </KvSize14Weight440>
        </View>
      ))}
    </View>
    {years.map(year => (
      <View
        key={year.end_date}
        testID="inflation-year"
        style={[a.flexRowVerticalCenter, a.gap8, a.py14, a.borderTopGray]}
      >
        <View style={[a.flexOne, a.flexRowVerticalCenter, a.gap8]}>
          <Verdict year={year} />
          <KvSize15Weight460>{`FY '${year.end_date.slice(2, 4)}`}</KvSize15Weight460>
        </View>
        <View style={a.flexOne}>
          <KvSize15Weight520 textAlign="right">{percent(year.xirr)}</KvSize15Weight520>
        </View>
        <View style={a.flexOne}>
          <KvSize15Weight440 textAlign="right" color={TypographyColors.weak}>
            {percent(year.fy_inflation_rate)}
          </KvSize15Weight440>
        </View>
      </View>
    ))}
  </View>
);
