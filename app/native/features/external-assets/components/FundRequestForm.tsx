import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {PHONE_LENGTH} from '#/domain/accountConstants';
import {getPanKeyboardType} from '#/features/registration/requests';
import {useAppSelector} from '#/state/store';
import {MF_CENTRAL_PAN_DISABLE} from '../importing/constants';
import type {ContactKind, FundRequest} from '../importing/useFundRequest';
import {attemptsLine} from '../importing/wording';

const KINDS: {key: ContactKind; label: string}[] = [
  {key: 'mobile', label: 'Mobile no.'},
  {key: 'email', label: 'Email'},
];

const FIELDS = {
  mobile: {placeholder: 'Enter mobile number', keyboardType: 'phone-pad', maxLength: PHONE_LENGTH},
  email: {placeholder: 'Enter email', keyboardType: 'email-address'},
} as const;

/** Asks for the PAN whose funds are imported, and for the contact that gets MF Central's one-time password. */
export function FundRequestForm({request, isUpdate}: {request: FundRequest; isUpdate: boolean}) {
  const member = useAppSelector(({user}) => user.activeMember);
  const {isLoading, casRequestError, mfcentralCasAttemptsLeft} = useAppSelector(
    state => state.externalInvestment,
  );
  const {pan, panError, kind, contactError} = request;
  const name = (request.owner ?? member)?.display_name ?? '';
  const error = contactError || casRequestError;
  const note = error || attemptsLine(mfcentralCasAttemptsLeft);

  const footer = (
    <KvFooterButton
      buttonActions={[
        {
          label: isUpdate ? 'Update' : 'Continue',
          testID: 'button-update-investment',
          disabled: !request.canSubmit,
          isLoading: isLoading || request.isSubmitting,
          onPress: request.submit,
        },
      ]}
    />
  );

  return (
    <AppLayout
      title={isUpdate ? 'Update your investments' : 'Help us find your investments'}
      keyboardAwareScrollView
      contentContainerStyle={atomicStyles.pt20}
      footerSection={footer}
    >
      <KvInputBox
        label="Investor's PAN"
        placeholder="Enter your PAN"
        testID="textinput-pan-input"
        autoCapitalize="characters"
        autoCorrect={false}
        keyboardType={getPanKeyboardType(pan)}
        returnKeyType="done"
        isDisabled={MF_CENTRAL_PAN_DISABLE || request.isSubmitting}
        value={pan}
        onChangeValue={request.changePan}
        suggestMsg={<InputInfo message={panError || name} hideIcon={!panError} />}
      />
      <View style={atomicStyles.mb12}>
        <KvRadioGroup
          isHorizontal
          headerText="Mobile or email"
          options={KINDS}
          selectedOption={{key: kind}}
          onClickHandler={({key}) => {
            if (!request.isSubmitting) request.changeKind(key);
          }}
        />
      </View>
      <KvInputBox
        {...FIELDS[kind]}
        testID="textinput-mobile-number"
        autoCapitalize="none"
        prefix={kind === 'mobile' && `+${request.regionCode}`}
        isError={!!contactError}
        isDisabled={request.isSubmitting}
        value={request.contact}
        onChangeValue={request.changeContact}
        suggestMsg={!!note && <InputInfo message={note} hideIcon={!error} />}
      />
      {/* Scrolls with the page: fixed to the bottom, it would cover the last field on a small phone. */}
      <View style={[atomicStyles.px8, {marginTop: 'auto'}]}>
        <KvSize14Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
          Any investments linked to this PAN and {kind === 'mobile' ? 'mobile number' : 'email'} will be
          imported from MF Central
        </KvSize14Weight440>
      </View>
    </AppLayout>
  );
}
