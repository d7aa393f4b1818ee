import {useNavigation} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {useAppSelector} from '#/state/store';

/** Invites investors without a financial plan to talk about their retirement. */
export function FinancialPlanNudge() {
  const navigation = useNavigation();
  // Also hidden until the plan has loaded, because the chat's draft would replace a finished plan.
  const lacksPlan = useAppSelector(
    ({user}) => !!user.meJsonResponse && !user.meJsonResponse.financial_data?.api_payload,
  );
  const isOffered = useRemoteValue('is_what_if_contextual_enabled', 'boolean') ?? true;

  function openGuide() {
    financialPlanEvents.onClick.financialPlanWealthClick({
      click_context: 'Kovantra Guide Retirement Planning',
    });
    navigation.navigate('what_if', {contextualType: 'fp-creation'});
  }

  return (
    <>
      {lacksPlan && isOffered && (
        <KvPressable role="button" testID="without-fp" style={styles.card} onPress={openGuide}>
          <View style={styles.band}>
            <KvSize16Weight520 color={TypographyColors.white}>Chat with Kovantra Guide</KvSize16Weight520>
          </View>
          <View
            style={[
              atomicStyles.flexRow,
              atomicStyles.alignItemsCenter,
              atomicStyles.bgWhite,
              styles.question,
            ]}
          >
            <View style={atomicStyles.flexOne}>
              <KvSize15Weight520 isParagraph color={TypographyColors.bold}>
                {'Do I have enough for '}
                <KvSize15Weight520 isParagraph color={TypographyColors.orange}>
                  my retirement?
                </KvSize15Weight520>
              </KvSize15Weight520>
            </View>
            <ChevronRight />
          </View>
        </KvPressable>
      )}
      {!IS_PRODUCTION && (
        <KvButton
          variant="secondary"
          testID="button-select-fpIntro"
          onPress={() => navigation.navigate('plan_intro', {templateCode: 'financial_plan'})}
        >
          Financial Plan intro
        </KvButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: {borderRadius: 14, overflow: 'hidden'},
  band: {paddingHorizontal: 16, paddingVertical: 14, backgroundColor: baseColors.darkPurple},
  question: {padding: 16},
});
