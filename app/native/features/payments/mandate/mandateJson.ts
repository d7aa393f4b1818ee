import type {ComponentType} from 'react';
import type {ImageSourcePropType} from 'react-native';
import {ApproveMandateTimeline} from '#/components/icons/ApproveMandateTimeline';
import {CheckItem} from '#/components/icons/CheckItem';
import {EmailUsTimeline} from '#/components/icons/EmailUsTimeline';
import {GreyCheck} from '#/components/icons/GreyCheck';
import {MandateLoginTimeline} from '#/components/icons/MandateLoginTimeline';
import {PaperStack} from '#/components/icons/PaperStack';
import {RequestPaperMandate} from '#/components/icons/RequestPaperMandate';
import {Return} from '#/components/icons/Return';
import {imageAssets} from '#/components/imageAssets';
import {TYPE_EMANDATE, TYPE_PMANDATE, TYPE_UPIMANDATE} from './constants';

export type MandateIntroStep = {
  icon: ComponentType<{width?: number; height?: number}>;
  title: string;
  description?: string;
  illustration?: ImageSourcePropType;
};

type Intro = {
  title: string;
  description: string;
  timeLine: (email: string) => MandateIntroStep[];
  note?: {text: string; testID: string};
  ctaLabel: string;
};

/** What the investor is told before each kind of mandate. */
export const mandateJson: Record<string, Intro | undefined> = {
  [TYPE_EMANDATE]: {
    title: 'Bank Mandate',
    description: 'Automate your bank account and ensure your investments go through without any hassle.',
    timeLine: () => [
      {
        icon: MandateLoginTimeline,
        title: 'Login to your bank account',
        description: 'Access account through your netbanking portal.',
      },
      {
        icon: ApproveMandateTimeline,
        title: 'Approve bank mandate',
        description: 'Set a mandate limit and approve the request.',
      },
    ],
    note: {
      text: 'Note: Ensure your net banking details are handy with you for a smooth registration process.',
      testID: 'netbanking-handy-note',
    },
    ctaLabel: 'Continue',
  },
  [TYPE_PMANDATE]: {
    title: 'Bank Mandate',
    description: 'We only support paper mandate registration at the moment.',
    timeLine: email => [
      {
        icon: RequestPaperMandate,
        title: 'Request paper mandate',
        description: `You’ll receive an email on ${email} with the bank mandate form.`,
      },
      {
        icon: EmailUsTimeline,
        title: 'Email mandate form',
        description: 'Fill out the mandate form and send it to the below email.',
      },
    ],
    ctaLabel: 'Request Paper Mandate',
  },
  [TYPE_UPIMANDATE]: {
    title: 'UPI Autopay',
    description: 'Automate your payment and ensure your investments go through without any hassle.',
    timeLine: () => [
      {
        icon: PaperStack,
        title: 'Select the right UPI ID',
        description: 'Please make sure to pay using the UPI ID linked to your Kovantra investment account.',
      },
      {icon: CheckItem, title: 'Check mandate details', illustration: imageAssets.setupAutopay},
      {
        icon: GreyCheck,
        title: 'Approve request',
        description: 'Confirm the recurring payment request from Kovantra.',
      },
      {
        icon: Return,
        title: 'Return to Kovantra',
        description: 'Give us a moment to process your UPI autopay request.',
      },
    ],
    note: {
      text: '*Screen shown here are for representation purpose only, actual screens may vary.',
      testID: 'representation-purpose-only',
    },
    ctaLabel: 'Setup Autopay',
  },
};
