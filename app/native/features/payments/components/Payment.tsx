import {useState} from 'react';
import {View} from 'react-native';
import {BankDefault} from '#/components/icons/BankDefault';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {UpiDefault} from '#/components/icons/UpiDefault';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {PAYMENT_METHOD_UPI} from '#/domain/investConstants';
import {changeSpaceToHyphen} from '#/domain/utilities';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch} from '#/state/store';
import {
  type ChoiceKey,
  type PaymentChoice,
  type PaymentFacts,
  paymentChoicesOf,
  paymentFooterOf,
} from '../paymentChoices';
import {ChoiceLabel} from './ChoiceLabel';
import {type Investment, InvestmentLine} from './InvestmentLine';
import {PaymentFooter} from './PaymentFooter';

type Props = {
  investment: Investment;
  facts: PaymentFacts;
  /** The way to pay that is selected at first. */
  initialKey?: string;
  isBusy: boolean;
  onChoose: (key: ChoiceKey) => void;
};

/** The choice of how to pay. */
export function Payment({investment, facts, initialKey, isBusy, onChoose}: Props) {
  const dispatch = useAppDispatch();
  const [pickedKey, setPickedKey] = useState(initialKey);
  const [isCollapsed, setCollapsed] = useState(true);
  const {choices, isFirstRecommended} = paymentChoicesOf(facts);
  const recommended = isFirstRecommended ? choices[0] : undefined;
  const picked = choices.find(({key}) => key === pickedKey);
  const selected = recommended && isCollapsed ? recommended : (picked ?? recommended);
  const {label, ...footer} = paymentFooterOf(facts, selected);

  useOnMount(() => {
    dispatch(eventSurveyActions.setEventSurvey(false));
    dispatch(eventSurveyActions.setIsUserVisitedPaymentPage(true));
  });

  function toggle(isOpen: boolean) {
    setCollapsed(!isOpen);
    setPickedKey(recommended?.key);
  }

  const rows = choices.map(rowOf);
  const group = {selectedOption: selected, onClickHandler: ({key}: {key: string}) => setPickedKey(key)};
  return (
    <AppLayout
      screenHeading="Invest"
      title="Select a payment mode"
      footerSection={
        <PaymentFooter
          {...footer}
          label={label}
          testID={`button-${changeSpaceToHyphen(label.toLowerCase())}`}
          isLoading={isBusy}
          onPress={() => selected && onChoose(selected.key)}
        />
      }
    >
      <InvestmentLine {...investment} testID="text-payment-name" />
      {recommended ? (
        <>
          <KvRadioGroup
            {...group}
            options={rows.slice(0, 1)}
            headerText="Recommended"
            headerIcon={<VoiceRecommended fill={baseColors.gradient_color_start} />}
          />
          <View style={[atomicStyles.mt24, atomicStyles.mb36]}>
            <KvDividerHorizontal
              variant="centerAligned"
              justifyTextCenter
              dividerColor={baseColors.gray_300}
              testID="test-more-payment-options"
              onDividerClick={toggle}
            >
              More payment options
            </KvDividerHorizontal>
          </View>
          {!isCollapsed && <KvRadioGroup {...group} options={rows.slice(1)} />}
        </>
      ) : (
        <KvRadioGroup {...group} options={rows} />
      )}
    </AppLayout>
  );
}

function rowOf({key, testID, title, description, disabled, warning, reason}: PaymentChoice) {
  const Icon = key === PAYMENT_METHOD_UPI ? UpiDefault : BankDefault;
  const note = warning ?? reason;
  return {
    key,
    testID,
    disabled,
    label: (
      <ChoiceLabel
        title={title}
        description={description}
        isDisabled={disabled}
        icon={<Icon width={34} height={34} />}
      />
    ),
    isDivider: !!note,
    subLabel: note ? <Note text={note} hasIcon={!!warning} /> : undefined,
  };
}

function Note({text, hasIcon}: {text: string; hasIcon: boolean}) {
  return (
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap6]}>
      {hasIcon && <ErrorSolid width={16} height={16} fill={baseColors.red_600} />}
      <View style={atomicStyles.flexOne}>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {text}
        </KvSize15Weight440>
      </View>
    </View>
  );
}
