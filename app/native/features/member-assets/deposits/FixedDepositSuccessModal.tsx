import {SavedSheet} from '../components/SavedSheet';
import {FD_ADD_FORM_TYPE, FD_UPDATE_FORM_TYPE, type FdFormType, SUCCESS_MODAL_CARD} from './constants';

function textsOf(formType: FdFormType) {
  const {headerText, description} = SUCCESS_MODAL_CARD[formType];
  return {title: headerText, description};
}

export const FixedDepositSuccessModal = () => (
  <SavedSheet kind="deposit" added={textsOf(FD_ADD_FORM_TYPE)} updated={textsOf(FD_UPDATE_FORM_TYPE)} />
);
