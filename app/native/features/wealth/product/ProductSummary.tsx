import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useRemoteValue} from '#/services/remoteConfig';
import {useRead} from '#/state/store';
import {getOtherTotal} from '../holdings/productHoldings';
import {getLabel, isInsurance, isLoan} from '../holdings/rows';
import type {ProductView} from './productRules';

const {MUTUAL_FUNDS, STOCKS, BANK_ACCOUNTS, BONDS_AND_DEBENTURES, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;
const WITH_RETURNS: string[] = [STOCKS, BONDS_AND_DEBENTURES];
const WITH_GAINS: string[] = [MUTUAL_FUNDS, BANK_ACCOUNTS, REAL_ESTATE, ...WITH_RETURNS];

/** The total value of a product group, and what it has gained. */
export function ProductSummary({view, source}: {view: ProductView; source?: string}) {
  const group = view.product_group;
  const totals = useWealth(view);
  const headline = useRead(() =>
    isInsurance(group) || isLoan(group) ? getOtherTotal(view, source) : totals.current_value,
  );
  const isNet = useRemoteValue('is_net_investment_enabled', 'boolean');
  const invested = isNet
    ? (totals.total_cost_value ?? 0) - (totals.realised_total_value ?? 0)
    : totals.cost_value;
  const gains = (isNet ? totals.total_gain_loss : totals.unrealised_gain_loss) ?? 0;
  const returns = totals.absolute_returns ?? 0;
  const xirr = totals.xirr ?? 0;
  return (
    <>
      <View testID="product-value" style={styles.badge}>
        <KvSize25Weight600>
          <SAmount isHumanizedAmount>{headline}</SAmount>
        </KvSize25Weight600>
        <KvSize14Weight440 color={TypographyColors.weak}>{getLabel(group)}</KvSize14Weight440>
      </View>
      {WITH_GAINS.includes(group) && gains !== 0 && (
        <View style={styles.cards}>
          {invested >= 0 && (
            <Figure testID="card-invested" caption={isNet ? 'Net Invested' : 'Invested'}>
              <SAmount isHumanizedAmount>{invested}</SAmount>
            </Figure>
          )}
          <Figure testID="card-gains" caption={isNet ? 'Total Returns' : 'Gains'} color={colorOf(gains)}>
            <SAmount isHumanizedAmount>{gains}</SAmount>
          </Figure>
          {WITH_RETURNS.includes(group) && (
            <Figure testID="card-returns" caption="Returns" color={colorOf(returns)}>
              {`${returns} %`}
            </Figure>
          )}
          {group === MUTUAL_FUNDS && (
            <Figure testID="card-xirr" caption="XIRR" color={colorOf(xirr)}>
              {xirr ? `${xirr} %` : '-'}
            </Figure>
          )}
        </View>
      )}
    </>
  );
}

const colorOf = (figure: number) =>
  figure > 0 ? TypographyColors.gain : figure < 0 ? TypographyColors.loss : TypographyColors.weak;

type FigureProps = {testID: string; caption: string; color?: string; children: ReactNode};

const Figure = ({testID, caption, color, children}: FigureProps) => (
  <View testID={testID} style={styles.card}>
    <KvSize15Weight520 color={color}>{children}</KvSize15Weight520>
    <KvSize12Weight400 color={TypographyColors.weak}>{caption}</KvSize12Weight400>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 184,
    height: 184,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 92,
    backgroundColor: baseColors.gray_50,
  },
  cards: {flexDirection: 'row', gap: 8},
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    paddingVertical: 14,
    borderRadius: 12,
    backgroundColor: baseColors.gray_50,
  },
});
