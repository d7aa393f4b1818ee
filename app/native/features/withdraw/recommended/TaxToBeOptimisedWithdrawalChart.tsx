import {Tick} from '#/components/icons/Tick';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize16Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {withdrawEvents} from '../events';
import {getHumanizedAmount} from '../projection';
import {withdrawActions} from '../slice';
import {Advice, AdviceSheet} from './AdviceSheet';
import {useOffer} from './hooks';
import {TaxDoughnut, TaxLegend, ZeroTaxPicture} from './TaxBreakdown';
import {costsOf} from './taxCheck';

type Props = {showTaxToBeOptimisedModal: boolean; setShowTaxToBeOptimisedModal: (isShown: false) => void};

/** What the investor's own amount costs, and the offer to take only the long-term value. */
export function TaxToBeOptimisedWithdrawalChart({
  showTaxToBeOptimisedModal,
  setShowTaxToBeOptimisedModal,
}: Props) {
  const dispatch = useAppDispatch();
  const own = costsOf(useAppSelector(({withdrawMf}) => withdrawMf.recommendedWithdrawForUserInputJson));
  const optimised = costsOf(useAppSelector(({withdrawMf}) => withdrawMf.recommendedWithdrawJson));
  const ownAmount = useAppSelector(({withdrawMf}) => withdrawMf.userEnteredWithdrawAmount);
  const longTermValue = useAppSelector(
    ({withdrawMf}) => withdrawMf.transactionWithdrawJsonResponse?.current_value_long_term ?? 0,
  );
  const {isTaken, take, close} = useOffer(wasTaken => {
    if (wasTaken) {
      dispatch(withdrawActions.setWithdrawAmount(longTermValue));
      dispatch(withdrawActions.setTaxOptimising(true));
    }
    setShowTaxToBeOptimisedModal(false);
  });

  function handleFooterClick() {
    take();
    withdrawEvents.onClick.actionOnTaxOptimisationPVButton({
      transact_intent: 'withdraw',
      amount_diff: Math.ceil((ownAmount - longTermValue) / 1000),
    });
  }

  const shown = isTaken ? optimised : own;
  const saving = currencyFormatter(own.total - optimised.total);
  const offered = `₹ ${getHumanizedAmount(longTermValue)}`;
  const offer = (
    <>
      Withdraw <SAmount isHumanizedAmount>{longTermValue}</SAmount>
      {'  '}
      <KvSize16Weight440 isParagraph color={TypographyColors.low_contrast} textDecorationLine="line-through">
        <SAmount isHumanizedAmount>{ownAmount}</SAmount>
      </KvSize16Weight440>
    </>
  );
  return (
    <AdviceSheet
      open={showTaxToBeOptimisedModal}
      onDismiss={close}
      subject="Tax optimised withdrawal"
      headline={`${isTaken ? 'You saved' : 'Save'} ₹ ${saving}`}
      caption="in taxes and additional charges on the current withdrawal"
      button={{
        testID: 'button-withdraw-tax-to-be-optimised',
        label: `${isTaken ? 'Withdrawing' : 'Withdraw'} ${offered}`,
        variant: isTaken ? 'secondaryDanger' : 'primary',
        prefixIcon: isTaken && <Tick fill={baseColors.gray_500} />,
        disabled: isTaken,
        onPress: handleFooterClick,
      }}
    >
      {own.total <= 0 && optimised.total <= 0 ? (
        <ZeroTaxPicture />
      ) : (
        shown.isKnown && <TaxDoughnut costs={shown} scale={own.total} />
      )}
      {shown.isKnown && <TaxLegend costs={shown} />}
      <Advice
        title={isTaken ? 'Withdrawal tax optimised!' : offer}
        text={`Saving ₹ ${saving} by reducing short term gains and exit load in your withdrawal.`}
      />
    </AdviceSheet>
  );
}
