import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {advisoryEvents} from '../events';

/** `onRetry` is passed if the member was moved, but their signature hasn't been saved yet. */
export function CloneFailure({onRetry}: {onRetry?: () => void}) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const messages = useAppSelector(state => state.ria.errorsMessageV2);
  useStepBack({left: 'close', onBack: () => navigation.navigate('home', {screen: 'home_tab'})});
  useOnMount(() => void advisoryEvents.onLoad.riaSignatureCaptureFailedPV(messages.join('. ')));

  return (
    <AppLayout
      contentContainerStyle={[a.alignItemsCenter, a.justifyContentCenter, a.gap12, a.px24]}
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {label: 'Try again', testID: 'label-retry-signature', hide: !onRetry, onPress: onRetry},
            {
              label: 'Reach out to us',
              testID: 'label-contact-support',
              variant: onRetry ? 'tertiary' : 'primary',
              onPress: () => dispatch(setContactUsModalOpen(true)),
            },
          ]}
        />
      }
    >
      <ErrorTransaction width={30} height={30} />
      <KvSize20Weight600 isParagraph textAlign="center">
        Error Opening Account
      </KvSize20Weight600>
      {[...new Set(messages), 'Our team will be in touch soon to help resolve it.'].map(message => (
        <KvSize15Weight440 key={message} isParagraph textAlign="center" color={TypographyColors.weak}>
          {message}
        </KvSize15Weight440>
      ))}
    </AppLayout>
  );
}
