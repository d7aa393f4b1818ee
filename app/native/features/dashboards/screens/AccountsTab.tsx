import {useIsFocused} from '@react-navigation/native';
import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {CapitalGains} from '#/components/icons/CapitalGains';
import {ChatWithUs} from '#/components/icons/ChatWithUs';
import {CheckUpdatesIcon} from '#/components/icons/CheckUpdatesIcon';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {Crown} from '#/components/icons/Crown';
import {DualCalendar} from '#/components/icons/DualCalendar';
import {Faq} from '#/components/icons/Faq';
import {FundHoldings} from '#/components/icons/FundHoldings';
import {KovantraGrey} from '#/components/icons/KovantraGrey';
import {NotificationPreferences} from '#/components/icons/NotificationPreferences';
import {PersonalInfo} from '#/components/icons/PersonalInfo';
import {Rate} from '#/components/icons/Rate';
import {Refer} from '#/components/icons/Refer';
import {ShareFeedbackIcon} from '#/components/icons/ShareFeedbackIcon';
import {TaxStatements} from '#/components/icons/TaxStatements';
import {TransactionHistory} from '#/components/icons/TransactionHistory';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {ActionButton} from '#/components/primary/vantile/buttons/ActionButton';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {MenuStackCards} from '#/components/primary/vantile/cards/MenuStackCards';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {userActions} from '#/features/portfolio/user/userSlice';
import {AccountsFooter} from '#/features/profile/components/AccountsFooter';
import {FamilyMemberCard} from '#/features/profile/components/FamilyMemberCard';
import {UpdateInvestorsSheet} from '#/features/profile/components/UpdateInvestorsSheet';
import {confirmLogout} from '#/features/profile/confirmLogout';
import {profileEvents} from '#/features/profile/events';
import {notificationPreferencesAction} from '#/features/profile/notificationPreferencesSlice';
import {checkPushNotificationPermissions} from '#/features/profile/pushPermission';
import {StatementsPages, statementsActions} from '#/features/transactions/statementsSlice';
import {deviceOS} from '#/platform/os';
import {freshChatApp} from '#/services/analytics/chat';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {logFirebaseEvent} from '#/services/analytics/events';
import {generateAppStoreUrl, generateStoreRatingUrl} from '#/services/analytics/storeRating';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {openExternalLink} from '#/services/analytics/urls';
import {logPlotlineEvent, PlotlineWidget, plotlineApp} from '#/services/analytics/widgets';
import {useIsAssisted} from '#/services/experiments';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';

const {onLoad, onClick} = profileEvents.common;

const headerOptions = {headerRight: () => <FaqButton testID="icon-profile-tab" />};

/** The profile's main page: investors, settings, statements, help and logout. */
export function AccountsTab({navigation, route: {params}}: ScreenProps<'accounts'>) {
  const dispatch = useAppDispatch();
  const isAssisted = useIsAssisted();
  const isSheetOpen = useIsFocused() && isSet(params?.showModal);
  const contactUs = () => dispatch(setContactUsModalOpen(true));
  useStepBack({onBack: () => navigation.navigate('home'), onDeviceBack: 'leave', canSwipe: true});

  useOnMount(() => {
    onLoad('Profile PV');
    logPlotlineEvent('Profile PV');
    logFirebaseEvent('profile_tab');
    plotlineApp()?.trackPage(engagementTriggers.ACCOUNTS_TAB);
    checkPushNotificationPermissions().then(isAllowed =>
      dispatch(notificationPreferencesAction.setPushNotification(isAllowed)),
    );
    if (isSet(params?.initContactUs)) contactUs();
  });

  function openFaqs() {
    onClick('FAQ Click');
    freshChatApp.openFreshChatFaqs();
  }

  return (
    <AppLayout
      title="Profile"
      headerTransparent={false}
      noHeaderMargin
      customNavigationOptions={headerOptions}
    >
      {!isAssisted && (
        <>
          <Investors />
          <Settings />
          <Statements />
        </>
      )}
      <Others hasTitle={!isAssisted} />
      <Section title="Help">
        <MenuStackCards
          testID="menu-support"
          listArray={[row('FAQ', <Faq />, openFaqs), row('Contact Us', <ChatWithUs />, contactUs)]}
        />
      </Section>
      <View style={[a.divider, a.my24]} />
      <View style={a.flexRow}>
        <ActionButton
          label="Logout"
          labelColor={TypographyColors.delete}
          testID="logout"
          onPress={confirmLogout}
        />
      </View>
      <AccountsFooter />
      <UpdateInvestorsSheet open={isSheetOpen} onDismiss={() => navigation.setParams({showModal: false})} />
    </AppLayout>
  );
}

const row = (text: string, startIcon: ReactNode, onClick: () => void, testID?: string) => ({
  item: {text, startIcon, endIcon: <ChevronRight />},
  onClick,
  testID,
});

const Section = ({title, children}: {title?: string; children: ReactNode}) => (
  <View style={a.mt24}>
    {title ? (
      <View accessible role="heading" style={[a.px8, a.mb12]}>
        <KvSize15Weight520 color={TypographyColors.base}>{title}</KvSize15Weight520>
      </View>
    ) : null}
    {children}
  </View>
);

function Investors() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const members = useAppSelector(getAllMembersSelector);
  const feeMode = useAppSelector(({user}) => user.userDetailsResponse?.subscription?.fee_mode);

  const cards = members.map(member => ({
    item: {
      memberId: member.id,
      text: capitalizeWords(member.display_name),
      startIcon: (
        <KvAvatar size={44} imageSrc={member.profile_image} displayName={member.display_name ?? ''} />
      ),
      endIcon: <ChevronRight />,
      kycStatus: member.kyc_status,
      maskedPan: member.masked_pan,
    },
    onClick() {
      dispatch(userActions.setActiveMember(member));
      navigation.navigate('member_screen');
    },
  }));

  function add() {
    onClick('Add Family Member Click');
    if (feeMode === FEE_MODE_ADVISORY) navigation.navigate('pricing_page');
    else navigation.navigate('complete_registration', {isFamilyMember: true, flow: 'accounts_tab'});
  }

  return (
    <>
      {cards.length > 0 && (
        <Section title="Investors">
          <FamilyMemberCard testID="member-menu" listArray={cards} />
        </Section>
      )}
      <View style={a.mt12}>
        <BaseStackCard
          testID="menuitem-add-family"
          item={{text: 'Add an Investor', startIcon: <DualCalendar />}}
          titleColor={TypographyColors.primary}
          onClick={add}
        />
      </View>
    </>
  );
}

const REGIONS_WITH_SUBSCRIPTION = ['Digital', 'Digital RIA'];

function Settings() {
  const {navigate} = useStackNavigation();
  const region = useAppSelector(({user}) => user.userDetailsResponse?.subscription?.service_region);
  return (
    <>
      <PlotlineWidget id="profile_tab_widget_1" />
      <Section title="Profile Settings">
        <MenuStackCards
          testID="menu-profile"
          listArray={[
            row('Personal Information', <PersonalInfo />, () => navigate('personal_info')),
            ...(REGIONS_WITH_SUBSCRIPTION.includes(region ?? '')
              ? [row('My Subscription', <Crown />, () => navigate('my_subscription'))]
              : []),
            row('Notification Preferences', <NotificationPreferences />, () =>
              navigate('notification_preferences', {source: 'accounts'}),
            ),
          ]}
        />
      </Section>
    </>
  );
}

const STATEMENTS = [
  [
    'Transaction History',
    TransactionHistory,
    'card-transaction-history',
    StatementsPages.TRANSACTION_HISTORY_STATEMENT,
  ],
  ['Tax Saving (ELSS) Statement', TaxStatements, 'card-tax-statement', StatementsPages.TAX_STATEMENT],
  ['Fund Holdings', FundHoldings, 'card-fund-holdings', StatementsPages.FUND_HOLDINGS_STATEMENT],
  ['Capital Gains', CapitalGains, 'card-capital-gains', StatementsPages.CAPITAL_GAINS],
] as const;

function Statements() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const hasAccount = useAppSelector(
    state => getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).length > 0,
  );
  if (!hasAccount) return null;

  const rows = STATEMENTS.map(([text, Icon, testID, page]) => {
    const open = () => {
      dispatch(statementsActions.changePage({page}));
      navigation.navigate('summary_screen');
    };
    return row(text, <Icon />, open, testID);
  });
  return (
    <Section title="Statements">
      <MenuStackCards testID="menu-statements" listArray={rows} />
    </Section>
  );
}

function Others({hasTitle}: {hasTitle: boolean}) {
  const {navigate} = useStackNavigation();
  const {Blitzllama} = useRead(blitzllamaApp);
  const [isSurveyShown, setSurveyShown] = useState(false);

  const toStore = (event: string, address: () => string) => () => {
    onClick(event);
    openExternalLink(address());
  };
  const store = deviceOS() === 'ios' ? 'App Store' : 'Play Store';
  return (
    <Section title={hasTitle ? 'Others' : undefined}>
      <MenuStackCards
        testID="menu-others"
        listArray={[
          row('About Kovantra', <KovantraGrey width={20} height={20} style={a.mx2} />, () =>
            navigate('about_kovantra'),
          ),
          row('Refer Kovantra to a Friend', <Refer />, () => navigate('refer_a_friend')),
          row(`Rate us on ${store}`, <Rate />, toStore('Rate Kovantra Click', generateStoreRatingUrl)),
          row('Share your Feedback', <ShareFeedbackIcon />, () => {
            onClick('Share Feedback Click');
            setSurveyShown(true);
          }),
          row(
            'Check for Updates',
            <CheckUpdatesIcon />,
            toStore('Check For Updates Click', generateAppStoreUrl),
          ),
        ]}
      />
      <Blitzllama
        showSurvey={isSurveyShown}
        trigger={engagementTriggers.EXPLORE_FEEDBACK}
        closeSurvey={() => setSurveyShown(false)}
      />
    </Section>
  );
}
