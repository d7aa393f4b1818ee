import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  BSE_MANDATE_REGISTERED_SUCCESSFULLY,
  CONTINUE,
  EXPORTED,
  FAILED,
  hasFailed,
  INVEST,
  MANDATE_REGISTERED_SUCCESSFULLY,
  MANDATE_REVISED_SUCCESSFULLY,
  REGISTRATION_FAILED,
  RETRY_MANDATE_REGISTRATION,
  REVISION_FAILED,
  SUCCESS,
  TYPE_UPIMANDATE,
  UPGRADE_IN_PROGRESS,
} from './constants';
import {type MandateFacts, MandateInfoCard} from './MandateInfoCard';

export type WayOn = {skip?: boolean; isReturnHome?: boolean};

type Props = MandateFacts & {
  mandateStatus: string | null;
  flow?: string;
  isBseUser: boolean;
  isIntentMandateUpgrade: boolean;
  onPress: (way: WayOn) => void;
};

function statusLineOf(status: string | null, isUpgrade: boolean) {
  if (hasFailed(status)) return isUpgrade ? REVISION_FAILED : REGISTRATION_FAILED;
  if (status === SUCCESS) return isUpgrade ? MANDATE_REVISED_SUCCESSFULLY : MANDATE_REGISTERED_SUCCESSFULLY;
  if (status !== EXPORTED) return undefined;
  return isUpgrade ? UPGRADE_IN_PROGRESS : BSE_MANDATE_REGISTERED_SUCCESSFULLY;
}

/** What came of a registration, and the ways on. */
export function MandateStatus({
  mandateStatus,
  flow,
  isBseUser,
  isIntentMandateUpgrade,
  onPress,
  ...facts
}: Props) {
  const heading = facts.mandateType === TYPE_UPIMANDATE ? 'UPI Autopay' : 'Bank Mandate';
  const isFailed = hasFailed(mandateStatus);
  const hasOtherWay = flow === INVEST && mandateStatus === FAILED && !isBseUser;
  return (
    <AppLayout
      title={heading}
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Return to Dashboard',
              testID: 'return-to-home',
              hide: !isIntentMandateUpgrade,
              onPress: () => onPress({isReturnHome: true}),
            },
            {
              label: 'Skip & Schedule Investment',
              testID: 'continue-without-mandate',
              hide: !hasOtherWay || isIntentMandateUpgrade,
              onPress: () => onPress({skip: true}),
            },
            {
              label: isFailed ? RETRY_MANDATE_REGISTRATION : CONTINUE,
              testID: 'mandate-status-continue',
              variant: hasOtherWay ? 'secondary' : 'primary',
              onPress: () => onPress({}),
            },
          ]}
        />
      }
    >
      <View style={atomicStyles.pt16}>
        <MandateInfoCard
          {...facts}
          title={`Register ${heading}`}
          description="Mandate Limit"
          status={statusLineOf(mandateStatus, isIntentMandateUpgrade)}
          isSuccess={!isFailed}
        />
      </View>
    </AppLayout>
  );
}
