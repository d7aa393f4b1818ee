import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {INVEST} from '#/domain/accountConstants';
import {logFirebaseEvent} from '#/services/analytics/events';
import {useOnMount} from '#/state/hooks';
import {OfferingDescription} from '../descriptions';
import {choosePlanEvents} from '../events';
import {usePlansAtOpening} from '../hooks/usePlansAtOpening';
import {getNewPlanList, sortByPlace} from '../plans';
import {PlanLabel} from './PlanLabel';

type Props = {
  title: string;
  list: keyof ReturnType<typeof getNewPlanList>;
  /** Handed on to the introduction. */
  params?: {source?: string};
};

/** A page of plans that the investor can still start; each leads to its introduction. */
export function NewPlanChoice({title, list, params}: Props) {
  const navigation = useNavigation();
  const {plans, templates} = usePlansAtOpening();
  const [templateCode, setTemplateCode] = useState('');

  useOnMount(() => {
    logFirebaseEvent('choose_plan_pv');
    choosePlanEvents.onLoad.selectOfferings(INVEST, 'goal plans');
  });

  const offered = sortByPlace(
    getNewPlanList(plans, templates)[list],
    ({meta}) => meta?.display_order || null,
  );
  const options = offered.map(template => ({
    key: template.code,
    label: (
      <PlanLabel icon={OfferingDescription[template.code]?.icon} title={template.title || template.name}>
        {template.meta?.plan_pitch}
      </PlanLabel>
    ),
  }));
  const next = {
    label: 'Continue',
    testID: 'continue-to-goal-intro',
    disabled: !templateCode,
    onPress: () => navigation.navigate('plan_intro', {...params, templateCode}),
  };

  return (
    <AppLayout
      screenHeading="Invest"
      title={title}
      contentContainerStyle={atomicStyles.pt16}
      footerSection={<KvFooterButton alignment="column" buttonActions={[next]} />}
    >
      <KvRadioGroup
        options={options}
        selectedOption={{key: templateCode}}
        onClickHandler={({key}) => setTemplateCode(key)}
      />
    </AppLayout>
  );
}
