import {useEffect, useEffectEvent, useRef} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {capitalizeWords} from '#/domain/utilities';
import {useFirstHoldings} from '#/features/portfolio/useFirstHoldings';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {
  getFilteredInsuranceList,
  getFilteredInvestmentsList,
  getFilteredLoanList,
} from '#/features/portfolio/wealth/holdings';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {quietly} from '#/services/quietly';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {AreHoldingsAwaited} from '../components/ProductGroupSection';
import {memberDetailsEvents} from '../events';
import {realEstateActions} from '../property/slice';
import {loadOldHoldings} from '../reloadWealth';
import {getGovtSchemeList} from '../schemes/slice';
import {InsuranceSection} from '../sections/InsuranceSection';
import {InvestmentsSection} from '../sections/InvestmentsSection';
import {LiabilitiesSection} from '../sections/LiabilitiesSection';
import {OtherSections} from '../sections/OtherSections';
import {RealEstateSection} from '../sections/RealEstateSection';
import {RemoveMember} from '../sections/RemoveMember';
import {SavingsSection} from '../sections/SavingsSection';

/** Everything that the active member owns and owes. */
export function MemberDetails() {
  const dispatch = useAppDispatch();
  const member = useAppSelector(state => state.user.activeMember);
  const email = useAppSelector(state => state.user.emailContact?.communication_id);
  const nameBlock = useRef<View>(null);
  const id = member?.id;
  const title = capitalizeWords(member?.display_name);

  useOnMount(() => {
    quietly(() => dispatch(getGovtSchemeList()));
    logPageView();
  });
  useEffect(() => {
    if (id) dispatch(getMemberResponse(id));
  }, [dispatch, id]);
  useCurrentHoldings();
  const {areAwaited, haveFailed, askAgain} = useFirstHoldings();

  if (!id) return <GoHome />;
  return (
    <AppLayout
      title={title}
      titleContainerRef={nameBlock}
      titleContainerOffsetFromBottom={32}
      headerBackgroundColor={baseColors.white}
      headerTransparent={false}
      noHeaderMargin
      hideScreenTitle
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{paddingHorizontal: 0}}
    >
      <View
        style={[
          atomicStyles.bgWhite,
          atomicStyles.alignItemsCenter,
          atomicStyles.px20,
          atomicStyles.pb24,
          atomicStyles.gap8,
        ]}
      >
        <KvAvatar size={100} displayName={title} imageSrc={member?.profile_image} />
        <View ref={nameBlock} accessible role="heading" collapsable={false} style={atomicStyles.mt8}>
          <KvSize25Weight600 textAlign="center" isParagraph>
            {title}
          </KvSize25Weight600>
        </View>
        {!!member?.masked_pan && (
          <KvSize15Weight440 color={TypographyColors.weak}>{`PAN ${member.masked_pan}`}</KvSize15Weight440>
        )}
      </View>
      <View style={[atomicStyles.px12, atomicStyles.pt24]}>
        {haveFailed && (
          <View style={atomicStyles.mb24}>
            <FailedLoad what="the holdings" onRetry={askAgain} />
          </View>
        )}
        <AreHoldingsAwaited value={areAwaited}>
          <InvestmentsSection />
          <SavingsSection />
          <RealEstateSection />
          <OtherSections />
          <InsuranceSection />
          <LiabilitiesSection />
        </AreHoldingsAwaited>
        <View style={atomicStyles.mb32}>
          <KvDividerHorizontal dividerColor={baseColors.gray_200} />
        </View>
        <RemoveMember id={id} fullName={title} email={email} />
      </View>
    </AppLayout>
  );
}

/** Loads new holdings when the page opens, and after each change while it is in front. */
function useCurrentHoldings() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const awaited = useAppSelector(({user, uds}) => user.leadID && `${user.leadID} ${uds.usableCounter}`);
  const isInFront = useEffectEvent(() => navigation.isFocused());
  useEffect(() => {
    if (awaited && isInFront()) loadOldHoldings();
    return () => {
      dispatch(usableDataServiceActions.setInstrumentId(''));
      dispatch(realEstateActions.setIsDeleted(false));
    };
  }, [dispatch, awaited]);
}

function logPageView() {
  const state = getState();
  const {id: member_id, product_accounts} = state.user.activeMember ?? {};
  if (!member_id) return;
  const ownFunds = {
    member_id,
    managed_by: MANAGED_BY.KOVANTRA,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  };
  memberDetailsEvents.onLoad.memberDetailsLoad('Member Account List PV', {
    kovantra_account_exists: !!product_accounts?.length,
    instruments_tracked:
      getFilteredInsuranceList(state, {member_id}).length +
      getFilteredLoanList(state, {member_id}).length +
      getFilteredInvestmentsList(state, {member_id}).length -
      getFilteredInvestmentsList(state, ownFunds).length,
  });
}
