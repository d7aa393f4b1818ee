import type {HoldingRow, LiabilityAccountRow} from '#/features/portfolio/wealth/udsRecords';
import type {AssetRow} from './assetRows';
import type {FdFormType} from './deposits/constants';
import type {EpfFields, LifeInsuranceFields} from './insurance/slice';

/** Set if the form was opened from the financial plan. Adding a record then returns there. */
type FromPlan = {shouldRedirectToFp?: boolean};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      product_middleware_screen: {
        title: string;
        instruments: AssetRow[];
        productGroup: string;
        singleClickHandler: (row: AssetRow, productGroup: string) => void;
      };
      real_estate: (FromPlan & {investmentDetail?: HoldingRow; memberId?: string}) | undefined;
      fixed_deposit_form:
        | (FromPlan & {formType?: FdFormType; selectedFundForUpdate?: HoldingRow})
        | undefined;
      liability: {investmentDetails?: LiabilityAccountRow; memberId?: string} | undefined;
      select_govt_scheme: (FromPlan & {title?: string}) | undefined;
      add_insurance: undefined;
      epf_linked_insurance: {epfProfileData?: EpfFields & {profileId?: string}} | undefined;
      life_insurance: {insuranceData?: LifeInsuranceFields} | undefined;
      add_savings_account: {redirectionUrl: string};
      savings_bank_section: undefined;
      select_bank_accounts: undefined;
      member_screen: undefined;
    }
  }
}
