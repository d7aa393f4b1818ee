import {withLoader} from '#/components/overlay/useLoader';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {NUMBER_3000} from '#/domain/numbers';
import {
  clearCASAccountStatement,
  deleteStockProfile,
  externalInvestmentActions,
} from '#/features/external-assets/externalInvestmentSlice';
import {clearCASAccount, createZerodhaAuthURL} from '#/features/external-assets/importing/api';
import {brokerMessageHandler, prepareBrokerLogin} from '#/features/external-assets/importing/broker';
import {
  CASStatementDeleteAlertData,
  DeleteUpdateNSDLExternalInvestment,
  StockStatementDeleteAlertData,
  UnlinkSyncExternalInvestment,
  UpdateRemoveExternalInvestment,
  unlinkZerodhaDeleteAlertData,
} from '#/features/external-assets/importing/texts';
import {getLinkZerodhaRecordDate, getNSDLRecordDate} from '#/features/portfolio/wealth/holdings';
import {UpdateOrDeleteModal} from '#/features/registration/components/UpdateOrDeleteModal';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {lastUpdatedOn} from '../assetRows';
import {confirmRemoval} from '../confirmRemoval';
import {loadWealth, reloadWealth} from '../reloadWealth';

export type ImportedAccount = 'link-zerodha' | 'update-mf' | 'upload-nsdl';

type Props = {account: ImportedAccount; isOpen: boolean; onClose: () => void};

/** Offers to update or remove what an import has brought. */
export function ImportedAccountSheet({account, isOpen, onClose}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useSuccessToast();
  const customer_id = useAppSelector(state => state.user.leadID);
  const member_id = useAppSelector(state => state.user.activeMember?.id ?? '');
  const brokerDate = useAppSelector(getLinkZerodhaRecordDate);
  const statementDate = useAppSelector(getNSDLRecordDate);
  const [run] = useOnePress((isCurrent, work: (isCurrent: IsCurrent) => Promise<void>) => work(isCurrent));

  async function updateFunds() {
    onClose();
    navigation.navigate('add_mf', {type: 'update'});
  }

  async function deleteCASStatement(isCurrent: IsCurrent) {
    const isSamePerson = guardPerson();
    onClose();
    const cleared = await withLoader(dispatch(clearCASAccountStatement({customer_id, member_id})));
    if (!clearCASAccountStatement.fulfilled.match(cleared) || !isSamePerson()) return;
    showToast('Investment Removed.');
    await quietly(() => reloadWealth({userProfile: true}));
    if (isCurrent()) navigation.navigate('home', {screen: 'home_tab'});
  }

  async function uploadStatement() {
    onClose();
    dispatch(externalInvestmentActions.setCheckUpload(true));
    dispatch(externalInvestmentActions.setUploadType('nsdl'));
    navigation.navigate('upload_nsdl');
  }

  async function deleteNSDLStatement() {
    const isSamePerson = guardPerson();
    const cleared = await withLoader(clearCASAccount({customer_id, member_id, type: 'nsdl'})).catch(() => {});
    if (!cleared || !isSamePerson()) return;
    onClose();
    reloadWealth();
    showToast('External Stock Account Removed');
  }

  async function syncZerodha(isCurrent: IsCurrent) {
    const login = await withLoader(prepareBrokerLogin());
    if (!login || !isCurrent()) return;
    dispatch(externalInvestmentActions.setZerodhaURLForUpdate());
    onClose();
    navigation.navigate('zerodha_login_view', {
      webviewUrl: createZerodhaAuthURL(login),
      onMessage: brokerMessageHandler(() => navigation.navigate('member_screen')),
    });
  }

  async function unLinkZerodha() {
    const isSamePerson = guardPerson();
    const unlinked = await dispatch(deleteStockProfile());
    if (!isSamePerson()) return;
    if (!deleteStockProfile.fulfilled.match(unlinked)) return;
    reloadWealth();
    onClose();
    showToast('Zerodha Unlinked');
    await pause(NUMBER_3000);
    if (isSamePerson()) loadWealth();
  }

  const {texts, updatedOn, renew, question, remove} = {
    'link-zerodha': {
      texts: UnlinkSyncExternalInvestment,
      updatedOn: lastUpdatedOn(brokerDate),
      renew: syncZerodha,
      question: unlinkZerodhaDeleteAlertData,
      remove: () => withLoader(unLinkZerodha(), 'Unlinking Zerodha Account.....'),
    },
    'update-mf': {
      texts: UpdateRemoveExternalInvestment,
      updatedOn: undefined,
      renew: updateFunds,
      question: CASStatementDeleteAlertData,
      remove: deleteCASStatement,
    },
    'upload-nsdl': {
      texts: DeleteUpdateNSDLExternalInvestment,
      updatedOn: lastUpdatedOn(statementDate),
      renew: uploadStatement,
      question: StockStatementDeleteAlertData,
      remove: deleteNSDLStatement,
    },
  }[account];
  const [renewal, removal] = texts.items;

  return (
    <UpdateOrDeleteModal
      openModal={isOpen}
      header={texts.heading}
      actionItems={[{...renewal, subTitle: updatedOn ?? renewal.subTitle}, removal]}
      handleCardClick={async ({action}) => {
        if (action === renewal.action) run(renew);
        else if (await confirmRemoval(question)) run(remove);
        else onClose();
      }}
      handleActionButton={onClose}
    />
  );
}
