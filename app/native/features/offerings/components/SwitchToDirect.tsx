import {useNavigation} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {DIRECT_INTENT_DIRECT} from '#/domain/accountConstants';
import type {Member} from '#/features/portfolio/user/userRecords';
import {useAppSelector, useRead} from '#/state/store';
import {canSwitchToDirect} from '../accountChoices';

/** Stands under a member's row, in line with the name. */
export function SwitchToDirect({member}: {member: Member}) {
  const navigation = useNavigation();
  const plan = useAppSelector(state => state.user.userDetailsResponse?.subscription?.subscription_code);
  const isOffered = useRead(() => canSwitchToDirect(member));
  if (!isOffered) return null;
  return (
    <KvPressable
      role="link"
      hitSlop={8}
      style={styles.link}
      onPress={() =>
        navigation.navigate('pricing_page', {
          member_id: member.id,
          plan: plan ?? undefined,
          direct_intent: DIRECT_INTENT_DIRECT,
        })
      }
    >
      <KvSize15Weight520 color={TypographyColors.primary}>Switch to direct</KvSize15Weight520>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  link: {alignSelf: 'flex-start', marginTop: -10, marginLeft: 72, marginBottom: 14},
});
