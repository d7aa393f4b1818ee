import {useNavigation} from '@react-navigation/native';
import {LumpsumChecklistIcon} from '#/components/icons/LumpsumChecklistIcon';
import {SaveTaxChecklistIcon} from '#/components/icons/SaveTaxChecklistIcon';
import {SIPChecklistIcon} from '#/components/icons/SIPChecklistIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {ONETIME, RECURRING} from '#/domain/investConstants';
import {ALA_CARTE, ELSS} from '#/domain/offeringConstants';
import {WealthChecklistDataLoader} from '#/features/dashboards/components/WealthChecklistDataLoader';
import {ExploreCheckList} from '#/features/portfolio/components/ExploreCheckList';
import {useWealthData} from '#/features/portfolio/hooks';
import {checkListContent, INVEST_IN_TAX_SAVER, INVEST_SURPLUS, START_A_SIP} from '../../exploreContent';
import {useAdvisoryInvest} from '../hooks';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const STARTERS = [
  {id: START_A_SIP, icon: <SIPChecklistIcon />, instructionType: RECURRING, plan: ALA_CARTE},
  {id: INVEST_SURPLUS, icon: <LumpsumChecklistIcon />, instructionType: ONETIME, plan: ALA_CARTE},
  {id: INVEST_IN_TAX_SAVER, icon: <SaveTaxChecklistIcon />, instructionType: RECURRING, plan: ELSS},
] as const;

/** What to do next. Without funds here it suggests three ways to start. */
export function WealthCheckList(props: WidgetProps) {
  const navigation = useNavigation();
  const {startSipRoute} = useAdvisoryInvest();
  const hasInvested = useWealthData().internalMF.current_value !== 0;
  return (
    <WidgetFrame
      {...props}
      testID="advisory-wealth-check-list-spot"
      title={hasInvested ? 'Wealth Checklist' : 'Not sure where to start?'}
    >
      {hasInvested ? (
        <>
          <WealthChecklistDataLoader variant="todo" isShrinked />
          <KvButton
            variant="tertiaryWhite"
            testID="button-see-all"
            additionalStyles={a.mt12}
            onPress={() => navigation.navigate('wealth_checklist')}
          >
            See All
          </KvButton>
        </>
      ) : (
        <ExploreCheckList
          isShrinked
          checkList={STARTERS.map(({id, icon, instructionType, plan}) => ({
            ...checkListContent[id],
            id,
            ownIcon: icon,
            onClick: () => startSipRoute({instructionType, offeringCode: plan, offeringTemplate: plan}),
          }))}
        />
      )}
    </WidgetFrame>
  );
}
