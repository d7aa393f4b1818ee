import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {DD_MMM_YYYY, formatDate} from '#/domain/dates';
import {validateEmail} from '#/domain/validators';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {StatementHandOver} from '../components/StatementHandOver';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions, addCASEmail} from '../externalInvestmentSlice';
import {CAS_GENERATED} from '../importing/constants';
import {EXTERNAL_INVESTMENT} from '../importing/texts';
import {readUtc, requestAgainButton} from '../importing/wording';

const logView = externalInvestmentEvents.onLoad.externalInvestmentLoad;

/** Requests a consolidated account statement by e-mail, and then explains how to send it to us. */
export function GenerateCAS({route: {params}}: ScreenProps<'generate_cas'>) {
  const dispatch = useAppDispatch();
  const customer_id = useAppSelector(({user}) => user.leadID);
  const {currentStep, currentAddedEmail} = useAppSelector(state => state.externalInvestment);
  const [email, setEmail] = useState(typeof params?.email === 'string' ? params.email : '');
  const [error, setError] = useState<string>();
  const isRequested = currentStep === CAS_GENERATED;
  const request = currentAddedEmail?.cas_request?.details?.[0];

  useOnMount(() => () => void dispatch(actions.clearUploadedFileData()));
  useEffect(() => {
    logView('Enter CAS Email PV', {instrument_updated: 'Mutual Funds'});
    if (isRequested) logView('Import CAS PV', {cas_uploaded: !!request?.email});
  }, [isRequested, request]);

  const [ask] = useOnePress(async () => {
    const message = validateEmail(email).email;
    setError(message);
    if (!message) await withLoader(dispatch(addCASEmail({cas_request: {customer_id, emails: [email]}})));
  });

  function askAgain() {
    setEmail(request?.email ?? '');
    setError(undefined);
    dispatch(actions.clearUploadedFileData());
  }

  const button: ButtonAction = isRequested
    ? {
        ...requestAgainButton(request?.updated_at),
        variant: 'tertiary',
        testID: 'request-cas-again',
        onPress: askAgain,
      }
    : {label: 'Continue', testID: 'generate-cas-button', disabled: !email, onPress: ask};

  return (
    <AppLayout
      screenHeading={EXTERNAL_INVESTMENT}
      title={isRequested ? 'Add CAS' : 'Add a new email to generate CAS'}
      keyboardAvoidingView={!isRequested}
      footerSection={<KvFooterButton buttonActions={[button]} />}
    >
      {!!request?.email && (
        <View testID="text-current-generate-email" style={[atomicStyles.px8, atomicStyles.mb20]}>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            Requested on {formatDate(request.updated_at && readUtc(request.updated_at), DD_MMM_YYYY)} for{' '}
            {request.email}
          </KvSize15Weight440>
        </View>
      )}
      {isRequested ? (
        <StatementHandOver />
      ) : (
        <KvInputBox
          placeholder="Please enter your email"
          testID="input-box-email"
          keyboardType="email-address"
          autoCapitalize="none"
          autoFocus
          style={atomicStyles.mt20}
          value={email}
          onChangeValue={setEmail}
          onSubmit={ask}
          suffixIcon={!!email && <InputCloseSmall />}
          suffixClick={() => setEmail('')}
          suggestMsg={!!error && <InputInfo message={error} />}
        />
      )}
    </AppLayout>
  );
}
