import {useEffect, useState} from 'react';
import {SpotInvestmentsFound} from '#/components/icons/SpotInvestmentsFound';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {UpdateOrAddSuccessModal} from '#/components/primary/vantile/sheets/UpdateOrAddSuccessModal';
import {UPLOAD_PENDING_STATUS_TIMEOUT} from '#/domain/numbers';
import {capitalizeWords} from '#/domain/utilities';
import {externalInvestmentActions as actions} from '#/features/external-assets/externalInvestmentSlice';
import {ECAS_PROCESSED} from '#/features/external-assets/importing/constants';
import {
  externalInvestmentAddedModal as FUNDS,
  ZerodhaModalData,
  ZerodhaModalDataSynched,
} from '#/features/external-assets/importing/texts';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {type RootState, useAppDispatch, useAppSelector} from '#/state/store';
import {loadWealth} from '../reloadWealth';
import {LinkPanMemberModal} from './LinkPanMemberModal';
import {maskPan} from './panChoices';

/** Shows the result of an import. The import's screens set a flag, and then open this page. */
export function ImportSheets({completeSignUp}: {completeSignUp: () => void}) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const imports = useAppSelector(state => state.externalInvestment);
  const member = useAppSelector(state => state.user.activeMember);
  const memberId = member?.id ?? '';
  const name = capitalizeWords(member?.display_name);
  const isMFAdded = !!imports.isMFAdded[memberId];
  const isNewMemberAdded = !!imports.isNewMemberAdded[memberId];
  const isImporting = useIsImporting(isMFAdded);
  const broker = imports.isCheckUpdateOrLinkZerodha ? ZerodhaModalDataSynched : ZerodhaModalData;

  const goHome = () => navigation.navigate('home', {screen: 'home_tab'});
  const done = {memberId, isDue: false};
  const closeBroker = () => dispatch(actions.setLinkZerodhaSuccessValue(done));
  const closePan = () => dispatch(actions.setIsLinKPanEnabled(false));
  // Close it on leaving, or it would open on the next member's page.
  useOnFocus(() => () => void closePan());

  function closeFunds() {
    dispatch(actions.setIsMFAdded(done));
    dispatch(actions.setIsNewMemberAdded(done));
  }

  function leave(close: () => void, go: () => void) {
    close();
    loadWealth();
    go();
  }

  return (
    <>
      <KvBottomSheet
        open={!!imports.isLinkZerodhaSuccess[memberId]}
        onDismiss={closeBroker}
        label={broker.heading}
      >
        <UpdateOrAddSuccessModal
          isKovantra
          title={broker.heading}
          description={broker.description}
          ctaTxt={broker.actionButtonText}
          testID={broker.testID}
          ctaClick={() => leave(closeBroker, goHome)}
        />
      </KvBottomSheet>
      <KvBottomSheet open={imports.isLinkPanEnabled} onDismiss={closePan} label="Link PAN to a member">
        <LinkPanMemberModal
          title="Investments found"
          description="We received your mutual fund information."
          cardIcon={<SpotInvestmentsFound width={80} height={80} />}
          secondaryHeader="Link PAN to a member"
          secondaryDescription={`Please link the PAN ${maskPan(imports.newPanNumber)} to a family member to monitor your external investments.`}
          ctaTxt="Update"
          panNumber={imports.newPanNumber}
        />
      </KvBottomSheet>
      <KvBottomSheet open={isMFAdded || isNewMemberAdded} onDismiss={closeFunds} label="Mutual funds">
        {isNewMemberAdded ? (
          <UpdateOrAddSuccessModal
            title={`${name}’s mutual funds updated`}
            description={`We've updated ${name}'s mutual fund investments and networth based on your external investments.`}
            ctaTxt={`Complete ${name}’s KYC`}
            testID="button-complete-kyc"
            ctaClick={() => {
              closeFunds();
              completeSignUp();
            }}
          />
        ) : (
          <UpdateOrAddSuccessModal
            title={isImporting ? FUNDS.title : FUNDS.importedTitle}
            description={isImporting ? FUNDS.description : FUNDS.importedDescription}
            hasMultipleButtons
            ctaSecondaryText={isImporting ? undefined : FUNDS.actionButtonText}
            testIDForSecondaryClick={FUNDS.actionButtonTestID}
            ctaSecondaryClick={() => leave(closeFunds, () => navigation.navigate('audit_health_report'))}
            ctaTxt={FUNDS.secondaryButtonText}
            testID={FUNDS.secondaryButtonTestID}
            ctaClick={() => leave(closeFunds, goHome)}
          />
        )}
      </KvBottomSheet>
      <KvBottomSheet
        open={!!imports.isStocksAdded[memberId]}
        onDismiss={() => dispatch(actions.setIsStocksAdded(done))}
        label="Stocks"
      >
        <UpdateOrAddSuccessModal
          isKovantra
          title={`External stocks ${imports.isCheckUpdate ? 'updated' : 'added'}`}
          description="Your investment in stocks has been added based on your NSDL statement."
        />
      </KvBottomSheet>
    </>
  );
}

const hasProcessedStatement = ({externalInvestment, user}: RootState) =>
  !!externalInvestment.externalAccountData?.details?.some(
    ({investor_ids, status}) =>
      status === ECAS_PROCESSED && investor_ids?.includes(user.activeMember?.id ?? ''),
  );

/** True until a moment after an import, and until the list of statements shows that the member's funds have arrived. */
function useIsImporting(isMFAdded: boolean) {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isMFAdded) return;
    const timer = setTimeout(() => setHasWaited(true), UPLOAD_PENDING_STATUS_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isMFAdded]);
  return !(useAppSelector(hasProcessedStatement) && hasWaited);
}
