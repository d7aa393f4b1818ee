import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {ADDRESS} from '#/domain/accountConstants';
import {addDaysToDate, DAYS_IN_100_YEARS, getFormattedDate} from '#/domain/dates';
import {AddressFields} from '#/features/registration/components/AddressFields';
import {KIND, NATIONALITY} from '#/features/registration/constants';
import {NO_PIN_CODE, onlyWhole, usePinCode} from '#/features/registration/hooks/usePinCode';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {getAddressProofsList} from '../changeRequests/pickLists';
import {RequestFooter} from '../changeRequests/RequestFooter';
import {usePaperRequest} from '../changeRequests/usePaperRequest';
import {type AccountOfMember, WithAccount} from '../changeRequests/WithAccount';
import {PageIntro} from '../components/PageIntro';
import {ADDRESS_PROOF_NUMBER_MAX_LENGTH, RESIDENT} from '../constants';

const TITLE = 'Address';
const EXPIRING_PROOFS = ['Driving License', 'Passport'];

const WORDING = {
  heading: 'Street Address',
  addressPlaceholder: 'Flat number, street address',
  pinCodePlaceholder: 'Enter pincode',
  pinCodeID: 'textinput-add-pincode',
  cityID: 'textinput-add-city',
  stateID: 'textinput-add-state',
  countryID: 'textinput-add-country',
};

const getExpiryLabel = (proof: string) => `Expiry date of ${proof}`;

/** Asks the fund houses to change the address of a member's folios. */
export const UpdateAddressForm = ({route: {params}}: ScreenProps<'update_address_nft'>) => (
  <WithAccount title={TITLE} checkedAs={ADDRESS} params={params}>
    {whose => <Form {...whose} />}
  </WithAccount>
);

function Form(whose: AccountOfMember) {
  const {send, isSending, refusal, edit} = usePaperRequest(whose, ADDRESS);
  const pickLists = useAppSelector(({signUp}) => signUp.filterPicklist);
  const [proof, setProof] = useState({key: '', label: ''});
  const [proofNumber, setProofNumber] = useState('');
  const [expiry, setExpiry] = useState('');
  const [premises, setPremises] = useState('');
  const place = onlyWhole(usePinCode(useState(NO_PIN_CODE)));

  const submit = () =>
    send({
      kind: ADDRESS,
      premises,
      pincode: place.pinCode,
      city_name: place.city,
      state_name: place.state,
      country_name: NATIONALITY.INDIA,
      address_type: RESIDENT,
      address_label: proof.key,
      ...(expiry !== '' && {address_proof_expiry_date: getFormattedDate(expiry)}),
    });

  return (
    <AppLayout
      title={TITLE}
      keyboardAwareScrollView
      footerSection={
        <RequestFooter
          label="Update"
          testID="button-add-bank-continue"
          refusal={refusal}
          disabled={!(proof.label && proofNumber.trim() && premises.trim() && place.isComplete)}
          isLoading={isSending}
          onPress={submit}
        />
      }
    >
      <PageIntro>Update your address</PageIntro>
      <ChoiceField
        label="Address Proof"
        placeholder="Select an address proof"
        testID="dropdown-select-address-proof"
        title="Select an Address Proof"
        options={getAddressProofsList(pickLists, KIND.ADDRESS_LABELS)}
        selectedKey={proof.key}
        onPick={edit(setProof)}
      />
      {proof.label !== '' && (
        <>
          <KvInputBox
            label={`${proof.label} number`}
            placeholder={`Enter ${proof.label} number`}
            testID="textinput-add-bank-account"
            autoCapitalize="none"
            maxLength={ADDRESS_PROOF_NUMBER_MAX_LENGTH}
            value={proofNumber}
            onChangeValue={edit(setProofNumber)}
          />
          {EXPIRING_PROOFS.includes(proof.label) && (
            <Expiry label={getExpiryLabel(proof.label)} value={expiry} onChange={edit(setExpiry)} />
          )}
          <AddressFields
            premises={premises}
            onChangePremises={edit(setPremises)}
            place={{...place, changePinCode: async text => edit(place.changePinCode)(text)}}
            isDisabled={false}
            isCityFixed
            wording={WORDING}
          />
        </>
      )}
    </AppLayout>
  );
}

const Expiry = (field: {label: string; value: string; onChange: (date: string) => void}) => (
  <DateField
    {...field}
    placeholder="Enter expiry date"
    testID="textinput-expiry-date-bank-account"
    pickerTestID="datepicker-expiry-date"
    isHeldAsShown
    minDate={new Date()}
    maxDate={addDaysToDate(new Date(), DAYS_IN_100_YEARS)}
    heading={
      <View accessible role="heading" style={[a.alignItemsCenter, a.py12]}>
        <KvSize16Weight520>{field.label}</KvSize16Weight520>
      </View>
    }
  />
);
