import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {FundCard} from '#/features/fund-research/components/FundCard';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import {getFundCardBottomInfo, type RecommendedSplitCard} from '../recommendation';
import {withdrawActions} from '../slice';

type Props = {
  recommendedWithdrawSplit: Record<string, RecommendedSplitCard[]>;
  handleWithdrawCustomise: (opensCart: boolean) => void;
};

export function DisplayFundsByAssetSubAssetClass({recommendedWithdrawSplit, handleWithdrawCustomise}: Props) {
  const dispatch = useAppDispatch();
  const holdings = useAppSelector(({withdrawMf}) => withdrawMf.withdrawFundsList);

  function openFund({fund_scheme_id, folio_number}: RecommendedSplitCard) {
    const holding = holdings?.find(
      one => one.fund_scheme_id === fund_scheme_id && one.folio_number === folio_number,
    );
    if (!holding) return;
    handleWithdrawCustomise(false);
    dispatch(withdrawActions.setSelectedFund(holding));
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.FUND_FACTSHEET));
  }

  return Object.entries(recommendedWithdrawSplit).map(([classes, funds]) => (
    <View key={classes} style={[atomicStyles.px12, atomicStyles.pt24, atomicStyles.gap8]}>
      <View role="heading" style={[atomicStyles.px8, atomicStyles.mb4]}>
        <KvSize15Weight520 color={TypographyColors.weak}>
          {classes.split('/').filter(Boolean).join(' • ')}
        </KvSize15Weight520>
      </View>
      {funds.map(fund => (
        <Fund
          key={`${fund.fund_scheme_id} ${fund.folio_number}`}
          fund={fund}
          onPress={() => openFund(fund)}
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
