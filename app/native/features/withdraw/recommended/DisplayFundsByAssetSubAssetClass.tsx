import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {FundCard} from '#/features/funds/components/FundCard';
import {useAppSelector} from '#/state/store';
import {findHolding} from '../cart';
import {openFund} from '../ownFunds/moves';
import {getFundCardBottomInfo, type RecommendedSplitCard} from '../recommendation';

type Props = {
  recommendedWithdrawSplit: Record<string, RecommendedSplitCard[]>;
  handleWithdrawCustomise: (opensCart: boolean) => void;
};

export function DisplayFundsByAssetSubAssetClass({recommendedWithdrawSplit, handleWithdrawCustomise}: Props) {
  const holdings = useAppSelector(({withdrawMf}) => withdrawMf.withdrawFundsList);

  function showFund(card: RecommendedSplitCard) {
    const holding = findHolding(holdings, card.folio_number, card.fund_scheme_code);
    if (!holding) return;
    handleWithdrawCustomise(false);
    openFund(holding);
  }

  return Object.entries(recommendedWithdrawSplit).map(([classes, funds]) => (
    <View key={classes} style={[atomicStyles.px12, atomicStyles.pt24, atomicStyles.gap8]}>
      <View accessible role="heading" style={[atomicStyles.px8, atomicStyles.mb4]}>
        <KvSize15Weight520 color={TypographyColors.weak}>
          {classes.split('/').filter(Boolean).join(' • ')}
        </KvSize15Weight520>
      </View>
      {funds.map(fund => (
        <Fund
          key={`${fund.fund_scheme_id} ${fund.folio_number}`}
          fund={fund}
          onPress={() => showFund(fund)}
        />
      ))}
    </View>
  ));
}

function Fund({fund, onPress}: {fund: RecommendedSplitCard; onPress: () => void}) {
  const note = getFundCardBottomInfo(fund.shortTermGains ?? 0, fund.expectedExitLoad ?? 0, fund.amount);
  return (
    <FundCard
      testID="recommended-withdrawal-fund"
      name={fund.name}
      logo={fund.logo}
      label={<KvSize14Weight440 color={TypographyColors.weak}>Withdrawing</KvSize14Weight440>}
      value={<KvSize15Weight520>{`₹\u00a0${currencyFormatter(fund.amount)}`}</KvSize15Weight520>}
      bottomInfo={
        note ? <KvSize14Weight440 color={TypographyColors.weak}>{note}</KvSize14Weight440> : undefined
      }
      onCardPress={onPress}
    />
  );
}
