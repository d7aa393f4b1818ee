import {StyleSheet} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {getMemberDetailById} from '#/domain/members';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {useWealth} from '#/features/portfolio/hooks';
import {REGISTRATION_STATUS} from '#/features/registration/constants';
import {useIsAssisted} from '#/services/experiments';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {AssetAllocationCard} from '../components/AssetAllocationCard';
import {ProductLevelView} from '../components/ProductLevelView';
import {TopBlock, TopText, TopValue} from '../components/TopBlock';
import {WealthScreenEvents} from '../events';
import {ScheduledCommittedMonthlyCard} from '../investor/CommittedCards';
import {investMoreParams} from '../product/productRules';
import {useFundAccount} from '../useFundAccount';

type Props = ScreenProps<'wealth_investor_screen'>;

/** What a member holds, in total or in one plan. */
export const WealthInvestorScreen = ({route: {params}}: Props) =>
  params?.member_id ? <Investor {...params} /> : <GoHome />;

function Investor({member_id, offering, offeringTemplate}: Props['route']['params']) {
  const name = useAppSelector(state => getMemberDetailById(state, member_id)?.display_name) ?? '';
  const value = useWealth({member_id, offering}).current_value;
  const account = useFundAccount(member_id);
  const isAssisted = useIsAssisted();
  const invest = useInvestEntry();
  useOnMount(() => void WealthScreenEvents.onLoad.wealthLoad('Investor View PV'));

  const investMore = {
    label: 'Invest More',
    testID: 'button-invest-more',
    disabled: account?.registration_status !== REGISTRATION_STATUS.ACTIVATED,
    onPress: () =>
      invest({
        ...investMoreParams(offering, offeringTemplate),
        investorId: member_id,
        productAccountId: account?.id,
      }),
  };
  return (
    <AppLayout
      title={name}
      headerBackgroundColor={baseColors.white}
      contentContainerStyle={styles.page}
      footerSection={!isAssisted && <KvFooterButton buttonActions={[investMore]} />}
    >
      <TopBlock>
        <TopText>Your holdings in both Kovantra and external investments.</TopText>
        <TopValue value={value} />
      </TopBlock>
      <ScheduledCommittedMonthlyCard
        memberId={member_id}
        description={`This is the monthly commitment made by ${name}.`}
      />
      {value !== 0 && (
        <ProductLevelView
          title="Product Distribution"
          filterBasedOn={{product_group: true, member_id, offering}}
        />
      )}
      {value !== 0 && !offering && <AssetAllocationCard of={{member_id}} isLargestFirst />}
    </AppLayout>
  );
}

const styles = StyleSheet.create({page: {gap: 16}});
