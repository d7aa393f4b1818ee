import {Image, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {copyText} from '#/platform/clipboard';
import {SUPPORT_EMAIL} from '#/services/config';
import {useMandateToast} from '../hooks/useMandateToast';
import {REGISTER_BANK_MANDATE, TYPE_PMANDATE, TYPE_UPIMANDATE} from './constants';
import {type MandateFacts, MandateInfoCard} from './MandateInfoCard';
import {type MandateIntroStep, mandateJson} from './mandateJson';

type Props = MandateFacts & {
  memberEmail: string;
  isIntentMandateUpgrade: boolean;
  upgradeMaxAmount: number;
  isEmailSent: boolean;
  isButtonLoading: boolean;
  onPress: () => void;
};

/** What a mandate is for, and how it is registered. */
export function MandateIntro({
  memberEmail,
  isIntentMandateUpgrade,
  upgradeMaxAmount,
  isEmailSent,
  isButtonLoading,
  onPress,
  ...facts
}: Props) {
  const intro = mandateJson[facts.mandateType];
  if (!intro) return null;
  const {title, description, timeLine, note, ctaLabel} = intro;
  const card = isIntentMandateUpgrade
    ? {title: 'Revise Bank Mandate', description: 'Current Mandate Limit', upgradeMaxAmount}
    : {
        title: facts.mandateType === TYPE_UPIMANDATE ? 'Setup Autopay' : REGISTER_BANK_MANDATE,
        description: 'Mandate Limit',
      };

  return (
    <AppLayout
      title={title}
      footerSection={
        <View>
          {note && (
            <View testID={note.testID} style={[atomicStyles.px8, atomicStyles.pt8, atomicStyles.pb12]}>
              <KvSize14Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
                {note.text}
              </KvSize14Weight440>
            </View>
          )}
          <KvFooterButton
            buttonActions={[
              {
                label: ctaLabel,
                testID: 'e-mandate-initiated',
                disabled: isEmailSent,
                isLoading: isButtonLoading,
                onPress: () => onPress(),
              },
            ]}
          />
        </View>
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.pb24]}>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {description}
        </KvSize15Weight440>
      </View>
      <MandateInfoCard {...facts} {...card} />
      <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.mt12]}>
        <KvTimeline spaceBetweenContent={24} timelineContent={timeLine(memberEmail).map(entryOf)} />
        {facts.mandateType === TYPE_PMANDATE && <SupportAddress />}
      </View>
    </AppLayout>
  );
}

const entryOf = ({icon: Icon, title, description, illustration}: MandateIntroStep) => ({
  icon: <Icon width={44} height={44} />,
  content: (
    <View style={atomicStyles.gap4}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      {!!description && (
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {description}
        </KvSize15Weight440>
      )}
      {!!illustration && (
        <Image
          source={illustration}
          resizeMode="contain"
          style={{width: 260, maxWidth: '100%', height: 204}}
        />
      )}
    </View>
  ),
});

/** Where the filled form goes. */
function SupportAddress() {
  const {showSuccess} = useMandateToast();
  async function copy() {
    if (await copyText(SUPPORT_EMAIL)) showSuccess('Copied');
  }
  return (
    <View
      testID="copy-email-address"
      style={[
        atomicStyles.flexRowVerticalCenter,
        atomicStyles.gap12,
        atomicStyles.borderGray200,
        atomicStyles.inputRadius,
        atomicStyles.pa14,
        atomicStyles.mt20,
      ]}
    >
      <View style={atomicStyles.flexOne}>
        <KvSize15Weight440 isParagraph>{SUPPORT_EMAIL}</KvSize15Weight440>
      </View>
      <KvPressable role="button" hitSlop={14} onPress={copy}>
        <KvSize15Weight520 color={TypographyColors.primary}>Copy</KvSize15Weight520>
      </KvPressable>
    </View>
  );
}
