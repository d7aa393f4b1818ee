import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {HeaderButton, header} from '#/components/header';
import {ClutterIcon} from '#/components/icons/ClutterIcon';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {fullAmount} from '#/domain/amounts';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {getState, useAppSelector, useRead} from '#/state/store';
import {investorLabelOf} from '../account';
import {isBseMember} from '../blocks';
import {AdviceLayout} from '../components/AdviceLayout';
import {AmountCard, openFactsheet} from '../components/AmountCard';
import {ExitList} from '../components/ExitList';
import {NoteSheet} from '../components/NoteSheet';
import {OpenAccount} from '../components/OpenAccount';
import {RecommendedSwitchFundsModal} from '../components/RecommendedSwitchFundsModal';
import {TextLink} from '../components/TextLink';
import {askToReset, restoreExits} from '../customisation';
import {getAllAuditEventData} from '../eventData';
import {auditEvents} from '../events';
import {setFeedbackOptions} from '../feedback';
import {exitFundsOf} from '../figures';
import {LowConcentrationFundsDetails, LowScore, NotRecommendedFundsDetails} from '../reasons';
import type {ExitReason} from '../selectors';
import {
  type ActiveAuditAccount,
  checkIfExitRecomendationModified,
  getActiveAuditAccount,
  getPortfolioAuditSlice,
} from '../selectors';

export function RecommendedExit() {
  const [first] = useState(useAppSelector(getActiveAuditAccount));
  useOnMount(() => {
    if (!first) return;
    setFeedbackOptions(true);
    // Leaving this screen undoes the investor's changes. Without changes nothing is undone, so the computed split stays valid.
    return () => {
      const audit = getPortfolioAuditSlice(getState());
      const record = (first.external ? audit.externalRebalanceInfo : audit.internalRebalanceInfo)[
        first.investorId
      ];
      if (exitFundsOf(record ?? {}).some(({isSelected}) => !isSelected)) restoreExits(first);
    };
  });
  return <OpenAccount>{account => <Exits account={account} />}</OpenAccount>;
}

function Exits({account}: {account: ActiveAuditAccount}) {
  const navigation = useNavigation();
  const {investorId, external} = account;
  const investor = useRead(() => investorLabelOf(investorId));
  const isModified = useAppSelector(checkIfExitRecomendationModified);
  const [isSwitchOpen, setIsSwitchOpen] = useState(false);

  useOnFocus(() => {
    const data = getAllAuditEventData(investorId);
    auditEvents.recommendedExit.onLoad('Exit Recommendations PV', {
      health_recommendation: data.unselectedExitFunds.length ? 'customised' : 'not_customised',
      exit_funds: data.selectedExitFunds,
      removed_funds: data.unselectedExitFunds,
      plans_with_recommendations: data.activeOfferings,
      exit_amount: data.exitAmountPerAccount[investorId]?.[data.managedBy],
      managed_by: data.managedBy,
    });
  });

  function goOn() {
    if (external && !isBseMember(investorId)) setIsSwitchOpen(true);
    else navigation.navigate('audit_reinvest_recommendation');
  }

  const reset = () => (
    <HeaderButton label="Reset" testID="audit-reset-button" onPress={() => askToReset(account)} />
  );
  return (
    <AdviceLayout
      title="Recommended Exits"
      headerOptions={{headerRight: isModified ? reset : header({right: 'help'}).headerRight}}
      intro={
        <View testID="text-recommended-exit-name">
          <Remark>{`of ${fullAmount(account.totalAmountForReview)} for ${investor} under ${external ? 'External' : 'Kovantra'} investments.`}</Remark>
        </View>
      }
      footer={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Customise',
              variant: 'tertiary',
              testID: 'button button--customise-recommended-exits',
              hide: exitFundsOf(account).length < 2,
              onPress: () => navigation.navigate('audit_customise_recommendation'),
            },
            {
              label: 'View Reinvestment Funds',
              testID: 'button button--continue-recommended-exits',
              onPress: goOn,
            },
          ]}
        />
      }
    >
      {Object.values(account.reasons).map(reason => (
        <Reason key={reason.reasonCode} reason={reason} />
      ))}
      {external && (
        <RecommendedSwitchFundsModal
          investorId={investorId}
          plan={external}
          isSwitchModalOpen={isSwitchOpen}
          handleSwitchModalToggleClose={() => setIsSwitchOpen(false)}
        />
      )}
    </AdviceLayout>
  );
}

const startCase = (name: string) =>
  name
    .replace(/['’]/g, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .split(/[\s_-]+/)
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

function Reason({reason: {reasonName, reasonCode, exitFunds}}: {reason: ExitReason}) {
  const [isExplained, setIsExplained] = useState(false);
  const isPoor = reasonCode === LowScore;
  return (
    <View style={[atomicStyles.mt24, atomicStyles.gap8]}>
      <View
        style={[atomicStyles.flexRowVerticalCenter, atomicStyles.px8, atomicStyles.pb4, atomicStyles.gap8]}
      >
        {isPoor ? <ErrorTransaction width={15} height={15} /> : <ClutterIcon width={16} height={16} />}
        <View accessible role="heading" style={atomicStyles.flexOne}>
          <KvSize16Weight520 isParagraph>{reasonName}</KvSize16Weight520>
        </View>
        <TextLink testID="why-exit-fund" onPress={() => setIsExplained(true)}>
          Why?
        </TextLink>
      </View>
      <ExitList
        funds={exitFunds}
        renderCard={fund => (
          <AmountCard
            testID="card card--recommended-exit-fund"
            fund={fund}
            action="Exiting"
            amount={fund.exitAmount}
            notes={[
              startCase(fund.offeringName),
              fund.displayOption.showFolioNumber ? `Folio ${fund.folioNumber}` : '',
            ].filter(Boolean)}
            onCardPress={() => openFactsheet(fund)}
          />
        )}
      />
      <NoteSheet
        open={isExplained}
        onDismiss={() => setIsExplained(false)}
        title={reasonName}
        text={isPoor ? NotRecommendedFundsDetails : LowConcentrationFundsDetails}
      />
    </View>
  );
}
