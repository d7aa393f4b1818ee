/*
 * Shows the plans from which the user can withdraw or switch, and passes the picked one on to the
 * recommendation or to the user's own choice of funds. Two cases skip the question: a user who
 * comes from a fund's details page has the plan named by the route preselected, and the assisted
 * channel goes straight on to choosing funds. In both a loader takes the place of the list, which
 * appears if going on has failed.
 */
import {useState} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {isSameData} from '#/domain/utilities';
import {PlanLabel} from '#/features/offerings/components/PlanLabel';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {usePlansAtOpening} from '#/features/offerings/hooks/usePlansAtOpening';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useIsAssisted} from '#/services/experiments';
import {useOnMount} from '#/state/hooks';
import {getState, useAppSelector} from '#/state/store';
import {ChoiceReason} from '../components/ChoiceReason';
import {NoInvestments} from '../components/NoInvestments';
import {withdrawEvents} from '../events';
import {getOfferingSubTitle, getPlanChoices} from '../wizard/choices';
import {usePlanChoice} from '../wizard/usePlanChoice';
import {usePreselection} from '../wizard/usePreselection';
import {useWizardParams} from '../wizard/useWizardParams';

/**
 * Kept outside the component, so the hook gets the same object at every render.
 */
const ALL_PLANS = {withStructuredPlan: true, withResidualAmount: true};

/** Asks for the plan, and whether its funds are to be recommended. The assisted channel isn't asked. */
export function OfferingList({title}: {title: string}) {
  const {intent, isFromFundDetailsPage, offering} = useWizardParams();
  const isAssisted = useIsAssisted();
  const {plans} = usePlansAtOpening(ALL_PLANS);
  // The comparison keeps a list that was built anew but has equal content from causing another
  // render.
  const choices = useAppSelector(state => getPlanChoices(state, plans, intent), isSameData);
  const {handleContinue, handleDiyAction, hasFailed} = usePlanChoice(plans[0]?.code);
  const [pickedKey, setPickedKey] = useState<string>();
  // Only the key is remembered, and the choice is looked up in the present list. A plan that has
  // since gone or become disabled is thus no longer selected, and the buttons follow.
  const selected = choices.find(({key, disabled}) => key === pickedKey && !disabled);
  const isWithdrawal = intent === WITHDRAW_INTENT_TYPE.WITHDRAW;
  // Without any choice there is nothing to go on with, so an assisted user then gets the message
  // about missing investments and not an endless loader.
  const isAuto = isAssisted && choices.length > 0;

  // Runs at mount, or, for a user from a fund's details page, when the preselection gives up. The
  // page view is thus not logged at mount while a plan is still being preselected.
  function beginChoice() {
    withdrawEvents.onLoad.choosePlanPV({transact_intent: intent.toLowerCase()});
    if (isAuto) handleDiyAction(undefined, {isAuto});
  }
  useOnMount(() => {
    if (!isFromFundDetailsPage) beginChoice();
    if (isWithdrawal && !getState().user.isAdvisory) logPlotlineEvent('Withdraw Choose Plan PV');
  });
  usePreselection({
    named: choices.find(({key}) => key === offering),
    onChoose(choice) {
      // Remembered before going on, so that the plan is already marked if a failure brings the
      // list back.
      setPickedKey(choice.key);
      handleDiyAction(choice);
    },
    onGiveUp: beginChoice,
  });

  if ((isFromFundDetailsPage || isAuto) && !hasFailed) return <Loader isLoaderShown />;

  // An entry whose plan has no template code gets no label. The title of the plan comes first,
  // then the name of its template.
  const options = choices.map(({key, plan, availableWithdrawalAmount, reason, isDivider, disabled}) => ({
    key,
    isDivider,
    disabled,
    subLabel: reason && <ChoiceReason>{reason}</ChoiceReason>,
    label: plan.template_code && (
      <PlanLabel
        icon={OfferingDescription[plan.template_code]?.icon}
        title={plan.title || (plan.template?.name ?? '')}
      >
        {getOfferingSubTitle(intent, availableWithdrawalAmount)}
      </PlanLabel>
    ),
  }));
  // For a withdrawal this button stays enabled without a picked plan, and the handler then gets
  // undefined. For a switch it is the one button and waits for a choice.
  const ownChoice = {testID: 'button-choose-my-funds', onPress: () => handleDiyAction(selected)};
  const buttons: ButtonAction[] = isWithdrawal
    ? [
        {
          label: 'Get Fund Recommendation',
          testID: 'button-continue-withdraw',
          disabled: !selected,
          onPress: () => selected && handleContinue(selected),
        },
        {...ownChoice, label: 'Choose my funds', variant: 'tertiary'},
      ]
    : [{...ownChoice, label: 'Continue', disabled: !selected}];
  const word = isWithdrawal ? 'withdraw' : 'switch';

  // Comes after the loader, so the message isn't shown while the wizard is moving on by itself.
  if (!options.length)
    return (
      <AppLayout screenHeading={title} title={`No investments found for ${word}`}>
        <NoInvestments />
      </AppLayout>
    );
  return (
    <AppLayout
      screenHeading={title}
      title={`Choose a plan to ${word} from`}
      contentContainerStyle={atomicStyles.pt16}
      footerSection={<KvFooterButton alignment="column" buttonActions={buttons} />}
    >
      <KvRadioGroup
        options={options}
        selectedOption={selected}
        onClickHandler={({key}) => setPickedKey(key)}
      />
    </AppLayout>
  );
}
