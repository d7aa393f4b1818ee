import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useWealth} from '#/features/portfolio/hooks';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {OfferingDescription} from '../descriptions';

type Props = {
  open: boolean;
  onDismiss: () => void;
  /** The investor's plans of this goal. */
  goals: readonly OfferingDetails[];
  investInExistingGoal: (offeringCode: string) => void;
  createNewGoal: () => void;
};

/** Asks somebody who has this goal already whether they want another. */
export function ExistingGoalInvestmentModal({
  open,
  onDismiss,
  goals,
  investInExistingGoal,
  createNewGoal,
}: Props) {
  const [pickedCode, setPickedCode] = useState<string>();
  const options = goals.map(plan => ({key: plan.code, label: <InvestedPlanCard plan={plan} />}));
  const selectedGoal = options.find(({key}) => key === pickedCode);
  const footer = (
    <KvFooterButton
      alignment="column"
      customStyle={[a.px12, a.pt12, a.pb12]}
      buttonActions={[
        {
          label: 'Invest More',
          disabled: !selectedGoal,
          onPress: () => selectedGoal && investInExistingGoal(selectedGoal.key),
        },
        {label: 'Create New Goal', variant: 'tertiary', onPress: createNewGoal},
      ]}
    />
  );
  return (
    <KvBottomSheet open={open} onDismiss={onDismiss} footer={{component: footer}}>
      <View style={[a.px20, a.pt8, a.pb20, a.gap8]}>
        <KvSize20Weight600 isParagraph>You are already investing in this goal</KvSize20Weight600>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          Select an existing goal to invest more or choose to create a new goal.
        </KvSize15Weight440>
      </View>
      <View style={a.px12}>
        <KvRadioGroup
          showBorder
          options={options}
          selectedOption={selectedGoal}
          onClickHandler={({key}) => setPickedCode(key)}
        />
      </View>
    </KvBottomSheet>
  );
}

function InvestedPlanCard({plan}: {plan: OfferingDetails}) {
  const {current_value} = useWealth({offering: plan.code});
  const Icon = OfferingDescription[plan.template_code ?? '']?.icon;
  return (
    <View style={a.gap8}>
      <View style={[a.flexRowVerticalCenter, a.gap8]}>
        {Icon && <Icon width={16} height={16} />}
        <KvSize16Weight520>{plan.title || plan.template?.name}</KvSize16Weight520>
      </View>
      <KvSize15Weight440 color={TypographyColors.weak}>
        Current Value <SAmount isHumanizedAmount>{current_value}</SAmount>
      </KvSize15Weight440>
    </View>
  );
}
