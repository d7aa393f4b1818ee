import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getAllMemberDetails, getAllMembersSelector} from '#/domain/members';
import {joinWords} from '#/domain/utilities';
import {isImpersonated} from '#/services/impersonation';
import {useAppSelector} from '#/state/store';
import {isEligibleMembersHasCurrentValue} from '../eligibility';
import {getAllAuditEventData} from '../eventData';
import {auditEvents} from '../events';
import {useIneligibleMembers} from './hooks';
import {IneligibleMembersInfoModal} from './IneligibleMembersInfoModal';
import {UnavailableNotice} from './Notice';

type Props = {
  isAllActionsTaken: boolean;
  hasPendingActions: boolean;
  nextAuditDate: string;
  /** The unhealthy share of the portfolio. */
  progressPercent: string;
  openDimensionInfoModal: () => void;
};

export function HealthReportHeaderCard({
  isAllActionsTaken,
  hasPendingActions,
  nextAuditDate,
  progressPercent,
  openDimensionInfoModal,
}: Props) {
  const hasFunds = useAppSelector(state =>
    isEligibleMembersHasCurrentValue(getAllMemberDetails(state), getAllMembersSelector(state)),
  );
  const isUnhealthy = !isAllActionsTaken && hasPendingActions;
  const healthyNote = isAllActionsTaken
    ? 'All actions are taken. Check transactions for the order status.'
    : 'Analysed based on 9 critical parameters';
  return (
    <>
      <View style={[a.cardRadius, a.bgGray50]}>
        <KvPressable
          role="button"
          testID="health-verdict"
          disabled={isAllActionsTaken}
          onPress={openDimensionInfoModal}
        >
          {isUnhealthy || hasFunds ? (
            <View style={[a.flexRowVerticalCenter, a.pa16, a.gap8]}>
              <View style={[a.flexOne, a.gap4]}>
                <KvSize20Weight600
                  isParagraph
                  color={isUnhealthy ? TypographyColors.loss : TypographyColors.gain}
                >
                  {isUnhealthy ? `${progressPercent}% is unhealthy` : '100% is healthy'}
                </KvSize20Weight600>
                <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                  {isUnhealthy ? 'Analysed based on 9 critical parameters.' : healthyNote}
                </KvSize15Weight440>
              </View>
              {!isAllActionsTaken && <ChevronRight />}
            </View>
          ) : (
            <UnavailableNotice />
          )}
        </KvPressable>
        <ExcludedMembers />
      </View>
      {isAllActionsTaken && (
        <View style={[a.px8, a.pt12]}>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            {`Next quarterly report will be generated in ${nextAuditDate ? dayjs(nextAuditDate).format('MMMM, YYYY') : '-'}.`}
          </KvSize14Weight440>
        </View>
      )}
    </>
  );
}

function ExcludedMembers() {
  const members = useIneligibleMembers();
  const [isOpen, setIsOpen] = useState(false);
  if (!members.length || isImpersonated()) return null;

  function explain() {
    setIsOpen(true);
    const {ifaName, ineligibilityReason, ineligibleMembers} = getAllAuditEventData();
    auditEvents.inElegibleInvestorsList.onLoad('Ineligible Members PV', {
      ifa_name: ifaName,
      ineligibility_reason: ineligibilityReason,
      ineligible_member_count: ineligibleMembers.length,
    });
  }

  return (
    <View style={[a.borderTopGray, a.mx16, a.pt12, a.pb8]}>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {`Portfolio health excludes investments under ${joinWords(members.map(({name}) => name ?? ''))}.`}
      </KvSize14Weight440>
      <KvPressable role="button" style={[a.alignSelfStart, a.py8]} onPress={explain}>
        <KvSize14Weight520 textDecorationLine="underline">Know why?</KvSize14Weight520>
      </KvPressable>
      <IneligibleMembersInfoModal
        isIneligibleMembersInfoModalOpen={isOpen}
        toggleIneligibleMembersInfoModalOpen={setIsOpen}
        ineligibleMembers={members}
      />
    </View>
  );
}
