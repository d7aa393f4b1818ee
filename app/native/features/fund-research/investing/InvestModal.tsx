/*
 * Draws the bottom sheet in which an investor enters an amount for one fund and, where needed,
 * picks a plan. Typing runs `amountError` on each change, and its message keeps the confirm button
 * disabled. On confirmation the fund, converted by `transformToV1`, goes to the caller together
 * with the amount, and the sheet closes; nothing is written to the store here. What the store
 * holds about a current investment decides the plan, the extra limits and whether the plan choice
 * appears.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {MF_INVESTMENT_TYPES, RETURN_3Y_CAGR} from '#/domain/investConstants';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {FundCard} from '#/features/funds/components/FundCard';
import {transformToV1} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {usePlan, useWealthStatus} from '#/features/portfolio/hooks';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useAppSelector} from '#/state/store';
import {amountError} from './amountRules';
import type {FundChoice} from './handOver';

const {weak, gain, loss} = TypographyColors;

type Props = {
  heading: string;
  open: boolean;
  close: (open: false) => void;
  fundData: FundRecord;
  onAddFund: (choice: FundChoice) => void;
  /**
   * Selects one-time rather than SIP limits for the amount, and also the instruction type that is
   * handed over.
   */
  optedLumpsum: boolean;
  /** The plans to choose from. */
  diyPlanList?: readonly OfferingDetails[];
  /**
   * The amount to start with; 0 counts as none and leaves the field empty.
   */
  initialValue?: number;
  /** The plan of a new investment, if the caller has chosen it. */
  selectedOffering?: string;
};

/** Asks for the amount for a fund, and for the plan unless that is decided. */
export function InvestModal({
  heading,
  open,
  close,
  fundData,
  onAddFund,
  optedLumpsum,
  diyPlanList = [],
  initialValue,
  selectedOffering,
}: Props) {
  // If the caller has chosen the plan, the store can only contain an abandoned investment, which must be ignored.
  const fundType = useAppSelector(({investMf}) => (selectedOffering ? '' : investMf.fundType));
  // With null, `amountError` applies only the fund's own limits and the general maximum.
  const form = useAppSelector(({investMf}) =>
    selectedOffering ? null : investMf.newInvestmentInstructionForm,
  );
  const isInvestDiy = useAppSelector(({investMf}) => investMf.isInvestDiy);
  const planName = usePlan(fundType)?.template?.name;
  const [, hasOfferings] = useWealthStatus();

  // Keeps the list from the first render, so that a later change of the prop can't remove the
  // option already selected.
  const [plans] = useState(diyPlanList);
  // The plan of the current investment wins. Otherwise an investor without offerings gets the
  // first plan, since the radio group isn't shown to them. One who has offerings starts with no
  // plan and must pick one before the button is enabled.
  const [planCode, setPlanCode] = useState(fundType || (!hasOfferings && plans[0]?.code) || '');
  const [amount, setAmount] = useState(initialValue ? `${initialValue}` : '');
  const [error, setError] = useState<string>();

  function updateValue(text: string) {
    // Clearing the field is accepted, and so is a non-zero number. Other text, such as "0" or
    // "12a", leaves the stored amount as it was.
    if (!text || Number(text)) setAmount(text);
    // Checks the new text rather than `amount`, which still has the value of this render.
    setError(amountError(text, fundData, optedLumpsum, form));
  }

  function add() {
    const {LUMPSUM, SIP} = MF_INVESTMENT_TYPES;
    // Plan and instruction type are only included for a DIY investment. If the caller chose the
    // plan, `planCode` may be empty, so the caller has to rely on its own code.
    onAddFund({
      selectedAddFund: {...transformToV1(fundData), amount: Number(amount)},
      ...(isInvestDiy && {selectedOption: {key: planCode}, instructionType: optedLumpsum ? LUMPSUM : SIP}),
    });
    close(false);
  }

  // `selectedOffering` counts as a plan here because `planCode` may stay empty in that case.
  const isReady = !!amount && !error && !!(planCode || selectedOffering);
  const footer = (
    <KvFooterButton
      alignment="column"
      customStyle={[a.px16, a.pt12]}
      buttonActions={[{label: 'Add Fund', testID: 'factsheet_add_fund', disabled: !isReady, onPress: add}]}
    />
  );
  return (
    <KvBottomSheet open={open} onDismiss={() => close(false)} label={heading} footer={{component: footer}}>
      <View style={a.px12}>
        <SheetTitle title={heading} isCentred>
          {planName}
        </SheetTitle>
      </View>
      <View style={[a.px16, a.gap24]}>
        <ChosenFund fund={fundData} />
        <AmountField
          label="Investment amount"
          placeholder="Enter investment amount"
          showContainerBorder
          bottomMargin={a.mb0}
          value={amount}
          error={error}
          onChangeValue={updateValue}
        />
        {isInvestDiy && !fundType && hasOfferings && plans.length > 0 && (
          <KvRadioGroup
            headerText="Select a plan"
            showBorder
            options={plans.map(plan => ({key: plan.code, label: <PlanLabel plan={plan} />}))}
            selectedOption={{key: planCode}}
            onClickHandler={({key}) => setPlanCode(key)}
          />
        )}
      </View>
    </KvBottomSheet>
  );
}

/**
 * Shows the three-year return only if it is a number. The test is on the type, so a return of 0
 * still appears, while null leaves out both the label and the figure.
 */
const ChosenFund = ({fund: {fund_id, name, amc_icon, return_3year}}: {fund: FundRecord}) => (
  <FundCard
    id={fund_id}
    name={name}
    logo={amc_icon}
    logoSize={30}
    isLightBackground
    {...(typeof return_3year === 'number' && {
      label: <KvSize14Weight440 color={weak}>{RETURN_3Y_CAGR}</KvSize14Weight440>,
      value: (
        <KvSize15Weight520 color={return_3year > 0 ? gain : loss}>
          {`${return_3year.toFixed(DECIMAL_POINT_VALUE)}%`}
        </KvSize15Weight520>
      ),
    })}
  />
);

/**
 * A plan whose template has no known icon is shown with its text alone, and one without a title
 * takes the name of its template.
 */
function PlanLabel({plan}: {plan: OfferingDetails}) {
  const Icon = OfferingDescription[plan.template_code ?? '']?.icon;
  return (
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      {Icon && <Icon width={16} height={16} />}
      <View style={a.flexOne}>
        <KvSize15Weight460 isParagraph>{plan.title || plan.template?.name}</KvSize15Weight460>
      </View>
    </View>
  );
}
