import {externalInvestmentActions} from '#/features/external-assets/externalInvestmentSlice';
import {INSTRUMENT_PRODUCT_GROUP, PRODUCT} from '#/features/portfolio/wealth/aggregationKeys';
import {getInvestmentsGroupedByProduct} from '#/features/portfolio/wealth/holdings';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {getIsAccountAggregatorEnabled} from '#/services/experiments';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import {ProductGroupSection} from '../components/ProductGroupSection';
import {FixedDepositSuccessModal} from '../deposits/FixedDepositSuccessModal';
import {fixedDepositActions} from '../deposits/slice';
import {UpdateOrDeleteModal} from '../deposits/UpdateOrDeleteModal';
import {SchemeSheet} from '../schemes/SchemeSheet';
import {SuccessModalGs} from '../schemes/SuccessModalGs';
import {govtSchemesActions} from '../schemes/slice';

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS} = INSTRUMENT_PRODUCT_GROUP;

const LINKED_ACCOUNTS = {
  title: 'Track your Bank Accounts',
  description: 'Link your bank accounts and track your balances under wealth',
  ctaText: 'Add Bank Account',
};
const DEPOSITS = {
  title: 'Track your Fixed Deposits',
  description: 'Add existing fixed deposits to your total wealth.',
  ctaText: 'Add Fixed Deposit',
};

/** The member's money at banks and in government schemes. */
export function SavingsSection() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const canLink = useAppSelector(state => state.user.isAdvisory && !!getIsAccountAggregatorEnabled());
  const accounts = useAppSelector(state =>
    getInvestmentsGroupedByProduct(state, BANK_ACCOUNTS, canLink ? undefined : PRODUCT.BANK_FIXED_DEPOSIT),
  );
  const schemes = useAppSelector(state => getInvestmentsGroupedByProduct(state, GOVERNMENT_SAVINGS));

  // Close these sheets on leaving, or they would open on the next member's page.
  useOnMount(() => () => {
    dispatch(fixedDepositActions.toggleUpdateOrDeleteModal(false));
    dispatch(govtSchemesActions.setGovtSchemeModal(false));
  });

  function chooseAccount(row: HoldingRow) {
    if (row.product === PRODUCT.SAVINGS_AC) {
      dispatch(externalInvestmentActions.setExternalInvestmentData(row));
      navigation.navigate('instrument_summary');
    } else if (row.product === PRODUCT.BANK_FIXED_DEPOSIT) {
      dispatch(fixedDepositActions.setSelectedFundForUpdate(row));
      dispatch(fixedDepositActions.toggleUpdateOrDeleteModal(true));
    }
  }

  function addScheme() {
    clearAssetForm('scheme');
    navigation.navigate('select_govt_scheme');
  }

  return (
    <>
      <ProductGroupSection
        productGroup={BANK_ACCOUNTS}
        instruments={accounts}
        zeroState={{
          ...(canLink ? LINKED_ACCOUNTS : DEPOSITS),
          ctaClick: () =>
            canLink ? navigation.navigate('select_bank_accounts') : navigation.navigate('fixed_deposit_form'),
        }}
        singleClickHandler={chooseAccount}
      />
      <ProductGroupSection
        productGroup={GOVERNMENT_SAVINGS}
        instruments={schemes}
        zeroState={{
          title: 'Track your savings in Government Schemes',
          description: 'Add savings in various government schemes to know your overall asset allocation.',
          ctaText: 'Add Government Scheme',
          ctaClick: addScheme,
        }}
        singleClickHandler={row => dispatch(govtSchemesActions.setActiveSchemeForUpdate(row))}
      />
      <UpdateOrDeleteModal />
      <FixedDepositSuccessModal />
      <SchemeSheet />
      <SuccessModalGs />
    </>
  );
}
