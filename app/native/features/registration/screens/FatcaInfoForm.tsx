import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {redirectToProfileFlow, signupBackNavigation} from '../backNavigation';
import {DisplayTaxResidencyList} from '../components/DisplayTaxResidencyList';
import {SignupLayout} from '../components/SignupLayout';
import {TaxResidenctForm} from '../components/TaxResidenctForm';
import {UnsupportedModal} from '../components/UnsupportedModal';
import {UpdateOrDeleteModal} from '../components/UpdateOrDeleteModal';
import {KIND, NATIONALITY} from '../constants';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {useWrite} from '../hooks/useWrite';
import {getRegistrationData} from '../readers';
import {createFatcaDetailsPayload} from '../requests';
import {signUpActions} from '../slice';

const fatcaInfo = [
  {key: 'isPoliticallyExposed', text: 'I am a Politically Exposed Person'},
  {key: 'isRelatedToPoliticallyExposed', text: 'I am related to a Politically Exposed Person'},
  {
    key: 'isGettingIncomeOutsideIndia',
    text: 'I have income outside India and pay taxes in other countries',
  },
] as const;

const UNSUPPORTED_COUNTRIES = ['United States of America', 'Canada'];

/** What the investor declares about politics, and about taxes in other countries. */
export function FatcaInfoForm({navigation}: ScreenProps<'fatca_info_form'>) {
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const {enabledFatcaOptions, taxResidency, isLoading} = useAppSelector(({signUp}) => signUp);
  const [selected, setSelected] = useState<number>();
  const [shown, setShown] = useState<'form' | 'actions' | 'unsupported'>();
  const selectedEntry = selected === undefined ? undefined : taxResidency[selected];
  const hasUSOrCanandaTaxResidency = taxResidency.some(({country}) =>
    UNSUPPORTED_COUNTRIES.includes(country),
  );

  useEffect(() => {
    registrationEvents.fatca.onLoad('KYC Self Declarations PV');
  }, []);

  const close = () => setShown(undefined);
  const goBack = () => signupBackNavigation(navigation);
  const isFormShown = shown === 'form';
  useSignupBack({isClose: isFormShown, onBack: isFormShown ? close : goBack, onDeviceBack: goBack});

  function act(action: string) {
    if (action === 'UPDATE') return setShown('form');
    if (selected !== undefined) dispatch(signUpActions.deleteTaxResident(selected));
    registrationEvents.fatca.onClick('Delete Tax Residency Click');
    close();
  }

  async function submit() {
    if (hasUSOrCanandaTaxResidency) {
      registrationEvents.unSupportedEvent.onLoad('Country Not Supported PV');
      return setShown('unsupported');
    }
    const home = {country: NATIONALITY.INDIA, tpin: getRegistrationData(KIND.PAN)?.account_number ?? ''};
    if (await write(createFatcaDetailsPayload(enabledFatcaOptions, [home, ...taxResidency]))) openNextStep();
  }

  if (isFormShown)
    return (
      <TaxResidenctForm
        editCountryName={selectedEntry?.country}
        editTinValue={selectedEntry?.tpin}
        isUpdateTaxResident={selectedEntry !== undefined}
        onDismiss={close}
      />
    );

  return (
    <SignupLayout
      title="Choose the ones that apply"
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-fatca-info-continue',
          isLoading,
          disabled: enabledFatcaOptions.isGettingIncomeOutsideIndia && taxResidency.length === 0,
          onPress: submit,
        },
      ]}
    >
      <View style={atomicStyles.gap12}>
        {fatcaInfo.map(({key, text}, index) => (
          <SwitchCard
            key={key}
            label={text}
            testID={`switch-${index}`}
            enabled={enabledFatcaOptions[key]}
            onToggle={value => dispatch(signUpActions.toggleFatcaOptions({key, value}))}
          />
        ))}
      </View>
      {enabledFatcaOptions.isGettingIncomeOutsideIndia && (
        <DisplayTaxResidencyList
          taxResidency={taxResidency}
          onSelect={index => {
            setSelected(index);
            setShown('actions');
          }}
          onAdd={() => {
            registrationEvents.fatca.onClick('Add Tax Residency Click');
            setSelected(undefined);
            setShown('form');
          }}
        />
      )}
      <UpdateOrDeleteModal
        openModal={shown === 'actions'}
        actionItems={[
          {
            title: 'Update Residency Details',
            subTitle: selectedEntry && `${selectedEntry.country}, ${selectedEntry.tpin}`,
            action: 'UPDATE',
          },
          {title: 'Delete Residency Details', subTitle: 'Delete permanently', action: 'DELETE'},
        ]}
        handleCardClick={({action}) => act(action)}
        handleActionButton={close}
      />
      <UnsupportedModal
        isUnSupportedModalVisible={shown === 'unsupported'}
        onDismissUnsuportedModal={close}
        title="Couldn't open investment account"
        description="We have not enabled setting up of investment accounts for foreign nationals yet.You can still create a profile, and also track and review your existing investments."
        setUpProfileClick={() => {
          close();
          dispatch(signUpActions.setIsProfileCreated(true));
          redirectToProfileFlow(navigation, dispatch);
        }}
      />
    </SignupLayout>
  );
}
