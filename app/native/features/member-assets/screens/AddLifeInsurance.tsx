import {type RouteProp, useRoute} from '@react-navigation/native';
import {View} from 'react-native';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {Routes} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {wholeYears} from '../formValues';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {LIFE_INSURANCE_STEP, LIFE_INSURANCE_TABS} from '../insurance/constants';
import {InsuranceDetails} from '../insurance/InsuranceDetails';
import {
  addPolicyBody,
  hasPolicyInput,
  isPolicyChanged,
  isStepComplete,
  updatePolicyBody,
} from '../insurance/lifeRules';
import {PremiumDetails} from '../insurance/PremiumDetails';
import {
  callAddExternalInsurance,
  callGetInsuranceProvider,
  callGetProfile,
  callUpdateExternalInsurance,
  insuranceActions,
} from '../insurance/slice';
import {currentOwner} from '../owner';

const {INSURANCE_DETAILS, PREMIUM_DETAILS} = LIFE_INSURANCE_STEP;

const NEW_POLICY = {
  [INSURANCE_DETAILS]: {title: 'Insurance Details', label: 'Continue'},
  [PREMIUM_DETAILS]: {title: 'Premium Details', label: 'Add Insurance'},
};
const HELD_POLICY = {title: 'Life Insurance Details', label: 'Update'};

/** A life insurance policy in two steps. For a new one they follow each other; for an existing one they are two tabs. */
export function AddLifeInsurance() {
  const {params} = useRoute<RouteProp<Routes, 'life_insurance'>>();
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.insurance);
  const {insuranceId, currentStep} = form;
  const {save, isSaving} = useSaveAsset('insurance', {isUpdate: !!insuranceId});
  const isFirstStep = currentStep === INSURANCE_DETAILS;
  const hasChanges = insuranceId ? isPolicyChanged(form, params?.insuranceData) : hasPolicyInput(form);
  const {title, label} = insuranceId ? HELD_POLICY : NEW_POLICY[currentStep];
  const showStep = (step: typeof currentStep) => dispatch(insuranceActions.setCurrentStep(step));

  useLoader(form.isLoading);
  useOnMount(() => {
    quietly(() => dispatch(callGetInsuranceProvider()));
  });

  function nextStepHandler() {
    if (!isFirstStep)
      return save(() => dispatch(callAddExternalInsurance({data: addPolicyBody(form, currentOwner())})));
    const maxTenure = wholeYears(form.policyStartDate, form.policyMaturityDate);
    dispatch(insuranceActions.setMaxTenure(maxTenure));
    // The policy's period may have changed after the tenure was chosen.
    if (form.isTillMaturity || Number(form.paymentTenure) > Number(maxTenure))
      dispatch(insuranceActions.setPolicyTenure(maxTenure));
    return showStep(PREMIUM_DETAILS);
  }

  async function updateLifeInsuranceHandler(id: string) {
    const update = {insuranceId: id, data: updatePolicyBody(form, id)};
    if (await save(() => dispatch(callUpdateExternalInsurance(update))))
      quietly(() => dispatch(callGetProfile()));
  }

  return (
    <AssetForm
      kind="insurance"
      screenHeading="Insurance"
      title={title}
      hasChanges={hasChanges}
      onBack={insuranceId || isFirstStep ? undefined : () => showStep(INSURANCE_DETAILS)}
      button={{
        label,
        testID: 'button-save-insurance',
        isLoading: isSaving,
        disabled: !hasChanges || !isStepComplete(form),
        onPress: () => (insuranceId ? updateLifeInsuranceHandler(insuranceId) : nextStepHandler()),
      }}
    >
      {!!insuranceId && (
        <View style={atomicStyles.mb24}>
          <KvSegmentControl
            testID="tab-item"
            tabs={LIFE_INSURANCE_TABS.map(tab => tab.label)}
            currentIndex={isFirstStep ? 0 : 1}
            onChange={place => showStep(place ? PREMIUM_DETAILS : INSURANCE_DETAILS)}
            marginVertical={0}
            segmentedControlBackgroundColor={baseColors.gray_300}
            activeSegmentBackgroundColor={baseColors.white}
            textColor={baseColors.blue_600}
          />
        </View>
      )}
      {isFirstStep ? <InsuranceDetails /> : <PremiumDetails />}
    </AssetForm>
  );
}
