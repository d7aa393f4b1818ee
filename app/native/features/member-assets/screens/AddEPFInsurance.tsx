import {type RouteProp, useRoute} from '@react-navigation/native';
import {isFulfilled} from '@reduxjs/toolkit';
import {View} from 'react-native';
import {EPFLogo} from '#/components/icons/EPFLogo';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {MAX_AGE_FOR_INSURANCE, MAX_DEPENDANTS_FOR_INSURANCE} from '#/domain/numbers';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import type {Routes} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {insuranceEvents} from '../events';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {ACTIVE_CONTRIBUTOR_DATA, AGE_TRACK, DEPENDANT_TRACK} from '../insurance/constants';
import {
  addEpfBody,
  hasEpfInput,
  isEpfChanged,
  isEpfComplete,
  profileBody,
  updateEpfBody,
} from '../insurance/epfRules';
import {FieldGroup} from '../insurance/FieldGroup';
import {StepField} from '../insurance/StepField';
import {
  callAddExternalInsurance,
  callCreateProfile,
  callGetProfile,
  callUpdateExternalInsurance,
  insuranceActions,
} from '../insurance/slice';
import {currentOwner} from '../owner';

const ANSWERS_NOT_SAVED = {
  title: 'Some details were not saved',
  message:
    'Your cover is saved, but not your income, age and dependents. Update the insurance to enter them again.',
};

/** Adds or changes the life insurance that comes with the provident fund. Its cover is computed from a few answers. */
export function AddEPFInsurance() {
  const saved = useRoute<RouteProp<Routes, 'epf_linked_insurance'>>().params?.epfProfileData;
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.insurance);
  const {insuranceId} = form;
  const {save, isSaving} = useSaveAsset('insurance', {isUpdate: !!insuranceId});
  const hasChanges = insuranceId ? isEpfChanged(form, saved) : hasEpfInput(form);

  useLoader(form.isLoading);
  useOnMount(() => {
    insuranceEvents.onLoad.insuranceLoad('Update Manual Tracking PV', {
      instrument_type: 'Insurance',
      instrument_updated: 'EPF-Linked Insurance',
      provider: 'Government Of India',
    });
  });

  /** Saves the policy even if the profile couldn't be saved. */
  async function send() {
    const [owner, isSamePerson] = [currentOwner(), guardPerson()];
    const profile = await dispatch(callCreateProfile(profileBody(form, owner)));
    if (!isSamePerson()) return undefined;
    const policy = await (insuranceId
      ? dispatch(
          callUpdateExternalInsurance({
            insuranceId,
            data: updateEpfBody(form, insuranceId, saved?.profileId),
          }),
        )
      : dispatch(callAddExternalInsurance({data: addEpfBody(form, owner)})));
    if (isFulfilled(policy) && !isFulfilled(profile) && isSamePerson()) KvAlert(ANSWERS_NOT_SAVED);
    return policy;
  }

  async function submit() {
    if ((await save(send)) && insuranceId) quietly(() => dispatch(callGetProfile()));
  }

  return (
    <AssetForm
      kind="insurance"
      screenHeading="Insurance"
      title="EPF-Linked Insurance Details"
      lastUpdated={form.lastUpdatedDate}
      hasChanges={hasChanges}
      button={{
        label: insuranceId ? 'Update' : 'Add Insurance',
        testID: 'button-save-insurance',
        isLoading: isSaving,
        disabled: !hasChanges || !isEpfComplete(form),
        onPress: submit,
      }}
    >
      <AboutTheCover />
      <AmountField
        label="Annual income"
        placeholder="Enter amount"
        testID="textinput-annual-income"
        keyboardType="number-pad"
        readDigits={leadingDigits}
        value={form.annualIncome}
        onChangeValue={digits => dispatch(insuranceActions.setAnnualIncome(digits))}
      />
      <FieldGroup label="Age">
        <StepField
          label="Age"
          testID="slider-age"
          max={MAX_AGE_FOR_INSURANCE}
          marks={AGE_TRACK}
          value={form.age}
          onChange={age => dispatch(insuranceActions.setAge(age))}
        />
      </FieldGroup>
      <FieldGroup label="Number of dependents">
        <StepField
          label="Number of dependents"
          testID="slider-dependents"
          max={MAX_DEPENDANTS_FOR_INSURANCE}
          marks={DEPENDANT_TRACK}
          value={form.dependents}
          onChange={count => dispatch(insuranceActions.setDependants(count))}
        />
      </FieldGroup>
      {Number(form.dependents) > 0 && (
        <AmountField
          label="Income of dependents"
          placeholder="Enter amount"
          testID="textinput-dependent-income"
          keyboardType="number-pad"
          readDigits={leadingDigits}
          value={form.dependentIncome}
          onChangeValue={digits => dispatch(insuranceActions.setDependentIncome(digits))}
        />
      )}
      <KvRadioGroup
        isHorizontal
        headerText="Are you actively contributing to EPF?"
        options={ACTIVE_CONTRIBUTOR_DATA}
        selectedOption={{key: form.activeContributor}}
        onClickHandler={({key}) => dispatch(insuranceActions.setActiveContributor(key))}
      />
      <InputInfo hideIcon message="If you are currently employed, employer contributes on your behalf" />
    </AssetForm>
  );
}

const AboutTheCover = () => (
  <View
    style={[atomicStyles.bgWhite, atomicStyles.br13, atomicStyles.pa16, atomicStyles.mb24, atomicStyles.gap8]}
  >
    <EPFLogo width={44} height={44} />
    <KvSize16Weight520 color={TypographyColors.high_contrast} isParagraph>
      Your EPF comes with an insurance cover
    </KvSize16Weight520>
    <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
      Employees Deposit Linked Insurance (EDLI) scheme offers coverage up to 7 lakhs to all private sector
      employees.
    </KvSize15Weight440>
  </View>
);
