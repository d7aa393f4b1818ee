import {useState} from 'react';
import {View} from 'react-native';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Dot} from '#/components/primary/vantile/Dot';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize12Weight400,
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useReachSupport} from '#/features/profile/overview/useReachSupport';
import {ADVISORY_AGREEMENT_ERROR_MESSAGES} from '../pricingContent';

export function AgreementFailure({onRetry}: {onRetry: () => void}) {
  const [isContactOpen, setContactOpen] = useState(false);
  const {call, email} = useReachSupport();
  return (
    <AppLayout
      contentContainerStyle={[a.alignItemsCenter, a.justifyContentCenter, a.gap16, a.px24]}
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {label: 'Retry E-Sign', testID: 'label-e-sign-advisory-agreement-retry', onPress: onRetry},
            {
              label: 'Reach out to us',
              testID: 'advisory-agreement-failure-contact-us',
              variant: 'tertiary',
              onPress: () => setContactOpen(true),
            },
          ]}
        />
      }
    >
      <ErrorTransaction width={56} height={56} />
      <KvSize20Weight600 isParagraph textAlign="center">
        E-signing your advisory agreement failed.
      </KvSize20Weight600>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        This may be due to one of the following reasons:
      </KvSize15Weight440>
      <View style={[a.alignSelfStretch, a.bgWhite, a.cardContainer, a.gap12]}>
        {ADVISORY_AGREEMENT_ERROR_MESSAGES.map(reason => (
          <View key={reason} style={[a.flexRow, a.gap8]}>
            <View style={a.pt6}>
              <Dot size={4} color={TypographyColors.weak} />
            </View>
            <View style={a.flexOne}>
              <KvSize12Weight400 isParagraph color={TypographyColors.weak}>
                {reason}
              </KvSize12Weight400>
            </View>
          </View>
        ))}
      </View>
      <KvBottomSheet open={isContactOpen} onDismiss={() => setContactOpen(false)} label="Reach out to us">
        <KvFooterButton
          alignment="column"
          customStyle={[a.px12, a.pt16]}
          buttonActions={[
            {label: 'Call Us', onPress: call},
            {label: 'Email Us', variant: 'tertiary', onPress: email},
          ]}
        />
      </KvBottomSheet>
    </AppLayout>
  );
}
