import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {amountToString} from '#/domain/amounts';
import {getAllMembersSelector} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {userActions} from '#/features/portfolio/user/userSlice';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {wealthActions} from '#/features/portfolio/wealth/wealthSlice';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {OUTSIDE_FUNDS, splitTransferFunds, totalOf} from '../funds';

const rupees = (amount: number) => amountToString(amount, {withSymbol: true, withSpace: true});

/** Asks whose outside funds to move. With only one member this is skipped. */
export function SelectExternalAccount({navigation}: ScreenProps<'select_external_account'>) {
  const dispatch = useAppDispatch();
  const members = useAppSelector(getAllMembersSelector);
  const values = useRead(() =>
    members.map(({id}) => Number(aggregateWealth({...OUTSIDE_FUNDS, member_id: id}).current_value) || 0),
  );
  // Folios without a known owner are offered to every member.
  const unclaimed = useAppSelector(({uds}) =>
    totalOf(
      splitTransferFunds(uds.investmentList, members[0]?.id, []).movable.filter(row => row.isUnclaimed),
    ),
  );
  const isFocused = useIsFocused();
  const only = members.length === 1 ? members[0] : undefined;

  function choose(member: (typeof members)[number]) {
    dispatch(userActions.setActiveMember(member));
    dispatch(wealthActions.setSelectedMemberId(member.id));
    // Replace this screen: on the way back it would send a single member forward again.
    if (only) navigation.replace('confirm_funds_to_move');
    else navigation.navigate('confirm_funds_to_move');
  }

  const chooseOnly = useEffectEvent(choose);
  useEffect(() => {
    if (only && isFocused) chooseOnly(only);
  }, [only, isFocused]);
  if (only) return null;

  const choices = members
    .map((member, place) => ({member, value: values[place] ?? 0}))
    .sort((one, other) => other.value - one.value);

  return (
    <AppLayout title="Select an external investment account">
      <View testID="select-external-account" style={[a.mt16, a.gap12]}>
        {choices.map(({member, value}, place) => (
          <View key={member.id} testID={`member-${place}`} style={!value && !unclaimed && {opacity: 0.6}}>
            <BaseStackCard
              testID={`member-card-${place}`}
              onClick={() => choose(member)}
              item={{
                startIcon: <KvAvatar size={44} displayName={member.display_name ?? ''} />,
                text: capitalizeWords(member.display_name),
                description:
                  value || !unclaimed ? `Available ${rupees(value)}` : `Up to ${rupees(unclaimed)}`,
                endIcon: value || unclaimed ? <ChevronRight /> : null,
                isCardDisabled: !value && !unclaimed,
              }}
            />
          </View>
        ))}
      </View>
    </AppLayout>
  );
}
