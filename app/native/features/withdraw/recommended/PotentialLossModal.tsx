import {useState} from 'react';
import {View} from 'react-native';
import {Tick} from '#/components/icons/Tick';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvBarChart} from '#/components/primary/vantile/charts/KvBarChart';
import {KvGraphChart} from '#/components/primary/vantile/charts/KvGraphChart';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {
  KvSize12Weight400,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {thinSpace} from '#/domain/offeringConstants';
import {useAppDispatch} from '#/state/store';
import {
  REDUCE_WITHDRAWAL_STEPS,
  WITHDRAWAL_RATE_OF_RETURN,
  NUMBER_OF_YEARS_FOR_POTENTIAL_LOSS as YEARS,
} from '../constants';
import {withdrawEvents} from '../events';
import {
  chartData,
  futurePortfolioValue,
  getBarChartData,
  getBarChartLabels,
  getHumanizedAmount,
  type PortfolioProjectionPoint,
  potentialLossPostWithdrawal,
} from '../projection';
import {withdrawActions} from '../slice';
import {Advice, AdviceSheet, LegendRow} from './AdviceSheet';
import {useFundsValue, useOffer} from './hooks';

type Props = {
  showPotentialLossModal: boolean;
  setShowPotentialLossModal: (isShown: false) => void;
  withdrawalAmount: string;
  setWithdrawalAmount: (amount: number) => void;
  /** Draws a small amount's own growth: beside the whole portfolio it wouldn't show. */
  showSmallAmountPotentialLossModal: boolean;
};

/** The growth that a withdrawal forgoes, and the offer to take only a share of it. */
export function PotentialLossModal({
  showPotentialLossModal,
  setShowPotentialLossModal,
  withdrawalAmount,
  setWithdrawalAmount,
  showSmallAmountPotentialLossModal,
}: Props) {
  const dispatch = useAppDispatch();
  // The step's amount changes while the sheet is still open.
  const [entered] = useState(Number(withdrawalAmount));
  const [percent, setPercent] = useState(100);
  const {isTaken, take, close} = useOffer(() => setShowPotentialLossModal(false));
  // To the paisa, as the field will show it.
  const reduced = Math.round(entered * percent) / 100;

  function handleFooterClick() {
    withdrawEvents.onClick.actionOnOpportunityCostPVButton({
      transact_intent: 'withdraw',
      amount_diff: Math.ceil((entered - reduced) / 1000),
    });
    dispatch(withdrawActions.setWithdrawAmountReduced(true));
    take();
    setWithdrawalAmount(reduced);
  }

  return (
    <AdviceSheet
      open={showPotentialLossModal}
      onDismiss={close}
      subject="Potential Loss"
      headline={
        <>
          <SAmount isHumanizedAmount>{potentialLossPostWithdrawal(reduced, YEARS)}</SAmount> over {YEARS}{' '}
          years
        </>
      }
      caption={
        <>
          due to this withdrawal.{'\n'}
          <KvSize12Weight400 color={TypographyColors.weak}>
            Returns assumed at {WITHDRAWAL_RATE_OF_RETURN}%
          </KvSize12Weight400>
        </>
      }
      button={{
        testID: 'button-update-withdraw-amount',
        label: isTaken ? 'Amount Updated' : 'Update Amount',
        variant: isTaken ? 'secondaryDanger' : 'primary',
        prefixIcon: isTaken && <Tick fill={baseColors.gray_500} />,
        disabled: isTaken || percent === 0 || percent === 100,
        onPress: handleFooterClick,
      }}
    >
      {showSmallAmountPotentialLossModal ? (
        <AmountGrowth amount={reduced} />
      ) : (
        <PortfolioGrowth amount={reduced} />
      )}
      <Advice
        title="Withdraw a lesser amount"
        text="A smaller withdrawal amount reduces the extent of your loss."
      >
        <View
          style={[
            atomicStyles.flexRowVerticalCenter,
            atomicStyles.justifyContentSpaceBetween,
            atomicStyles.mt8,
          ]}
        >
          <KvSize15Weight440>Withdrawal Amount</KvSize15Weight440>
          <KvSize16Weight520>
            <SAmount isHumanizedAmount>{reduced}</SAmount>
          </KvSize16Weight520>
        </View>
        <KvStepSlider
          testID="slider-withdrawal-potential-loss"
          label="Percent of the amount"
          hideSliderValue
          minimumValue={0}
          maximumValue={100}
          step={25}
          trackMarks={REDUCE_WITHDRAWAL_STEPS}
          containerMargin={atomicStyles.mrn12}
          isDisabled={isTaken}
          sliderValue={percent}
          setSliderValue={value => setPercent(sliderNumber(value))}
        />
      </Advice>
    </AdviceSheet>
  );
}

function PortfolioGrowth({amount}: {amount: number}) {
  const wealth = useFundsValue();
  return (
    <View style={atomicStyles.gap8}>
      <View>
        <LegendRow color={baseColors.green_600} title="If you stay invested">
          <SAmount isHumanizedAmount>{futurePortfolioValue(wealth, YEARS)}</SAmount>
        </LegendRow>
        <LegendRow color={baseColors.gradient_1_color_end_1} title="If you withdraw">
          <SAmount isHumanizedAmount>{futurePortfolioValue(wealth - amount, YEARS)}</SAmount>
        </LegendRow>
      </View>
      <View style={atomicStyles.px8}>
        <KvGraphChart
          showAxis
          height={200}
          domainPadding={0}
          chartData={chartData(wealth, wealth - amount, YEARS)}
          xaxis_data="year"
          yaxis_data="totalPortfolioAmount"
          y0axis_data="postWithdrawalPortfolioAmount"
          labelFormatter={tooltip}
        />
      </View>
    </View>
  );
}

const inRupees = (value: number) => `₹${thinSpace}${getHumanizedAmount(Math.trunc(value))}`;

const tooltip = ({datum}: {datum: PortfolioProjectionPoint}) =>
  [
    `${datum.year} - Year`,
    `${inRupees(datum.totalPortfolioAmount)} - If not withdrawn`,
    `${inRupees(datum.postWithdrawalPortfolioAmount)} - If withdrawn`,
  ].join('\n');

const AmountGrowth = ({amount}: {amount: number}) => (
  <KvBarChart
    width={240}
    height={200}
    barWidth={64}
    domainPadding={[50, 70]}
    graphicData={getBarChartData(amount, YEARS).map(bar => ({x: bar.year, y: bar.amount, fill: bar.fill}))}
    label={getBarChartLabels(amount, YEARS)}
    barStyle={(_, index) => ({labelSize: 15, labelColor: index ? baseColors.gray_800 : baseColors.gray_600})}
  />
);
