import {useState} from 'react';
import {View} from 'react-native';
import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {Zerodha} from '#/components/icons/Zerodha';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {ActionButton} from '#/components/primary/vantile/buttons/ActionButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {InstrumentCard} from '#/components/primary/vantile/cards/InstrumentCard';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {
  getFilteredInvestmentsList,
  getLinkZerodhaList,
  getNsdlFile,
} from '#/features/portfolio/wealth/holdings';
import {REGISTRATION_STATUS} from '#/features/registration/constants';
import {shouldResumeRegistration} from '#/features/registration/readers';
import {signUpActions} from '#/features/registration/slice';
import {useStackNavigation} from '#/state/hooks';
import {type RootState, useAppDispatch, useAppSelector} from '#/state/store';
import {LOGO_SIZE} from '../components/AssetLogo';
import {HubSection} from '../components/HubSection';
import {type ImportedAccount, ImportedAccountSheet} from '../investments/ImportedAccountSheet';
import {ImportSheets} from '../investments/ImportSheets';

const getOutsideFunds = (state: RootState) =>
  getFilteredInvestmentsList(state, {
    member_id: state.user.activeMember?.id,
    managed_by: MANAGED_BY.NON_KOVANTRA,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  });

/** The member's account with Kovantra, and the funds and stocks that were imported. */
export function InvestmentsSection() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const accounts = useAppSelector(state => state.user.activeMember?.product_accounts) ?? [];
  const hasBroker = useAppSelector(state => getLinkZerodhaList(state).length > 0);
  const hasFunds = useAppSelector(state => getOutsideFunds(state).length > 0);
  const hasStatement = useAppSelector(state => getNsdlFile(state).length > 0);
  const [sheet, setSheet] = useState({account: 'update-mf' as ImportedAccount, isOpen: false});
  const [account] = accounts;
  const status = account?.registration_status ?? '';
  const isResumable = shouldResumeRegistration(status);

  function completeSignUp() {
    if (!account) return;
    const memberId = account.member_id ?? '';
    dispatch(signUpActions.setIsMandateCreated(true));
    dispatch(
      signUpActions.setMandateParams({investorId: memberId, productAccountId: account.id, flow: 'signup'}),
    );
    dispatch(signUpActions.setInitialRoute({name: 'member_screen'}));
    navigation.navigate('complete_registration', {
      memberId,
      registrationStatus: status,
      flow: 'investments_section',
    });
  }

  const imported = (kind: ImportedAccount, text: string) => ({
    id: kind,
    text,
    description: kind === 'link-zerodha' ? 'Demat account' : 'Investment accounts',
    startIcon: kind === 'link-zerodha' ? <Zerodha {...LOGO_SIZE} /> : <ActiveExternalWealth {...LOGO_SIZE} />,
    onClick: () => setSheet({account: kind, isOpen: true}),
  });
  const cards = [
    !!account &&
      !isResumable && {
        id: 'kovantra-account',
        text: 'Kovantra',
        description:
          status === REGISTRATION_STATUS.IN_PROGRESS
            ? 'Account validation in progress'
            : 'Manage bank, address, nominee',
        startIcon: <KovantraAvatar {...LOGO_SIZE} />,
        onClick: () =>
          accounts.length > 1
            ? navigation.navigate('nft_account_selection')
            : navigation.navigate('nft_form'),
      },
    hasBroker && imported('link-zerodha', 'Zerodha'),
    hasFunds && imported('update-mf', 'External MF Account'),
    hasStatement && imported('upload-nsdl', 'External Stock Account'),
  ].filter(card => card !== false);

  return (
    <>
      <HubSection title="Investments">
        {isResumable && accounts.length === 1 && (
          <InstrumentCard
            isKovantra
            title="Start your journey to financial freedom"
            description="Get a Kovantra investment account and start investing in the right portfolio personalised to you."
            ctaTxt="Complete Signup"
            testID="button-complete-signup"
            ctaClick={completeSignUp}
          />
        )}
        {cards.length > 0 && (
          <View style={{gap: 1}}>
            {cards.map(({id, onClick, ...item}, place) => (
              <BaseStackCard
                key={id}
                id={place}
                listLength={cards.length}
                testID={`card-${id}`}
                item={{...item, endIcon: <ChevronRight />}}
                onClick={onClick}
              />
            ))}
          </View>
        )}
        <View style={atomicStyles.flexRow}>
          <ActionButton
            label="Add External Investment"
            labelColor={TypographyColors.primary}
            testID="add-external-investment"
            onPress={() => navigation.navigate('select_investment', {type: 'external-investment'})}
          />
        </View>
      </HubSection>
      <ImportedAccountSheet {...sheet} onClose={() => setSheet(shown => ({...shown, isOpen: false}))} />
      <ImportSheets completeSignUp={completeSignUp} />
    </>
  );
}
