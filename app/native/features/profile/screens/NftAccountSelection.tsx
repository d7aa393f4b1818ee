import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {withLoader} from '#/components/overlay/useLoader';
import {MenuStackCards} from '#/components/primary/vantile/cards/MenuStackCards';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {AccountBadge} from '#/features/portfolio/components/AccountBadge';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import {RESIDENCY_TYPE} from '#/features/registration/constants';
import {getResidency} from '#/features/registration/readers';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {PageIntro} from '../components/PageIntro';

/** Asks a member with several accounts whose records they want to see. */
export function NftAccountSelection({navigation}: ScreenProps<'nft_account_selection'>) {
  const dispatch = useAppDispatch();
  const member = useAppSelector(({user}) => user.activeMember);
  const record = useAppSelector(({user}) =>
    user.memberIdResponse.id === user.activeMember?.id ? user.memberIdResponse : user.activeMember,
  );
  const isNri =
    getResidency(record?.entity_type, record?.citizenship_type, record?.resident_type) ===
    RESIDENCY_TYPE.NON_RESIDENT_INDIAN;

  const [choose] = useOnePress(async (isCurrent, accountId: string) => {
    const answer = await withLoader(dispatch(callInvestmentAccountDetails(accountId)));
    if (isCurrent() && callInvestmentAccountDetails.fulfilled.match(answer))
      navigation.navigate('nft_form', {memberId: member?.id, accountId});
  });

  return (
    <AppLayout title="Kovantra Accounts">
      <PageIntro testID="text-nft-selection-name">For {member?.display_name}</PageIntro>
      <MenuStackCards
        listArray={member?.product_accounts?.map(({id}) => ({
          testID: id,
          item: {
            startIcon: <KovantraAvatar />,
            text: (
              <View style={styles.name}>
                <KvSize16Weight520>Kovantra</KvSize16Weight520>
                <AccountBadge memberId={member.id} accountId={id} />
              </View>
            ),
            description: `${isNri ? 'NRI' : 'Resident Indian'} Account`,
            endIcon: <ChevronRight />,
          },
          onClick: () => choose(id),
        }))}
      />
    </AppLayout>
  );
}

const styles = StyleSheet.create({name: {flexDirection: 'row', alignItems: 'center', gap: 8}});
