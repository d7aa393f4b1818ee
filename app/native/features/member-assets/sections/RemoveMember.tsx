import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {InstrumentCard} from '#/components/primary/vantile/cards/InstrumentCard';
import {List} from '#/components/primary/vantile/cards/List';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useWealth} from '#/features/portfolio/hooks';
import {composeMail} from '#/platform/mail';
import {getCustomerCareEmail} from '#/services/config';
import {memberDetailsEvents} from '../events';

type Props = {id: string; fullName: string; email?: string};

/** Offers to close a member's account, by an e-mail to us. Only possible if the member holds nothing. */
export function RemoveMember({id, fullName, email = ''}: Props) {
  const [isAsking, setAsking] = useState(false);
  const canClose = Number(useWealth({member_id: id}).current_value) === 0;
  const heading = `Close ${fullName}’s account?`;

  function ask() {
    setAsking(true);
    memberDetailsEvents.onLoad.logEvent('Remove Member Warning PV');
  }

  function requestClosure() {
    composeMail({
      to: getCustomerCareEmail(),
      subject: `Important - Delete ${fullName}’s investor account`,
      body: [
        'Hi Team,',
        `I would like to delete ${fullName}’s investor account on Kovantra registered with this Email ID ${email}. Please assist me with the next steps.`,
        'Please initiate the process and get in touch with me as soon as possible.',
        'Thanks',
      ].join('\n\n'),
    });
    setAsking(false);
    memberDetailsEvents.onLoad.logEvent('Confirm & Request Account Closure');
  }

  return (
    <>
      <InstrumentCard
        description="You can permanently remove this member so that all the accounts and wealth won’t be considered in your Wealth totals."
        ctaTxt={`Remove ${fullName}`}
        testID="button-remove-member"
        ctaClick={ask}
        customStyles={{descriptionColor: TypographyColors.weak, buttonVariant: 'tertiaryDanger'}}
      />
      <KvBottomSheet open={isAsking} onDismiss={() => setAsking(false)} label={heading}>
        <View style={[atomicStyles.px20, atomicStyles.pt8, atomicStyles.gap16]}>
          <KvSize20Weight600 isParagraph>{heading}</KvSize20Weight600>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {`All investments, loans, and insurance policies linked to ${fullName} `}
            <KvSize15Weight520 isParagraph>will be permanently deleted.</KvSize15Weight520>
          </KvSize15Weight440>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            By proceeding, you are confirming that -
          </KvSize15Weight440>
          <List
            items={[
              {title: `${fullName} will no longer be able to place investments through Kovantra.`},
              {
                title: `${fullName} will no longer be able to track their investments, loans and insurance policies on Kovantra.`,
              },
              {title: `${fullName}’s wealth will no longer be included for Total Family Wealth calculation.`},
            ]}
          />
        </View>
        <View style={[atomicStyles.px12, atomicStyles.mt24, atomicStyles.gap12]}>
          {!canClose && (
            <KvSize14Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
              You must withdraw all investments to close this account
            </KvSize14Weight440>
          )}
          <KvButton
            variant="danger"
            testID="button-request-closure"
            disabled={!canClose}
            onPress={requestClosure}
          >
            Confirm and Request Closure
          </KvButton>
        </View>
      </KvBottomSheet>
    </>
  );
}
