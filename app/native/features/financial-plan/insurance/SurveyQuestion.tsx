import type {ReactNode} from 'react';
import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvProgressBar} from '#/components/primary/vantile/charts/KvProgressBar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {
  KvSize14Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount} from '#/state/hooks';
import {insuranceSurveyEvents} from '../events';
import {useIsSmallPhone} from '../hooks/useIsSmallPhone';
import {
  COVERAGE_SOURCE,
  CURRENT_COVERAGE,
  FP_INSURANCE_SURVEY_STEPS,
  INSURED_MEMBERS,
  MARITAL_STATUS_STEP,
} from './constants';

const QUESTIONS = {
  MARITAL_STATUS: {
    name: MARITAL_STATUS_STEP,
    picture: imageAssets.rings,
    title: 'Are you single or married?',
    subtitle: 'Who’s in your family can make a big difference in how much insurance you really need.',
  },
  WHOS_COVERING_EXPENSE: {
    name: COVERAGE_SOURCE,
    picture: imageAssets.handWithBills,
    title: 'Who’s covering your health expenses?',
    subtitle: 'Knowing who covers your policy helps us find any gaps in your coverage.',
  },
  WHOS_INCLUDED: {
    name: INSURED_MEMBERS,
    picture: imageAssets.familyFrame,
    title: 'Who is included in your current health insurance coverage?',
    subtitle: 'Your insurance should protect not just you but also your loved ones.',
  },
  HOW_MUCH_COVERED: {
    name: CURRENT_COVERAGE,
    picture: imageAssets.buildWealth,
    title: 'How much coverage do you have?',
    subtitle:
      'This includes coverage from your personal plan, employer-provided insurance, and any super top-up plans.',
  },
};

export const SURVEY_HEADER = {headerTitle: 'Evaluating health insurance cover'};

type Props = {
  step: keyof typeof QUESTIONS;
  canContinue: boolean;
  onContinue: () => void;
  /** Shown above the button. */
  note?: ReactNode;
  children: ReactNode;
};

/** The layout of all the survey's questions. */
export function SurveyQuestion({step, canContinue, onContinue, note, children}: Props) {
  const {name, picture, title, subtitle} = QUESTIONS[step];
  const isSmall = useIsSmallPhone();
  useNextTitle(title);
  const count = FP_INSURANCE_SURVEY_STEPS.indexOf(step) + 1;
  useOnMount(() =>
    insuranceSurveyEvents.onLoad.fpInsuranceSurveyPV({survey_step: name, survey_count: count}),
  );
  return (
    <AppLayout
      hideScreenTitle
      keyboardAvoidingView
      customNavigationOptions={SURVEY_HEADER}
      stickyElement={
        <View style={[a.px20, a.py4]}>
          <KvProgressBar
            value={(count * 100) / FP_INSURANCE_SURVEY_STEPS.length}
            colorValue={baseColors.green_600}
            trackColor={baseColors.gray_300}
          />
        </View>
      }
      footerSection={
        <>
          {note}
          <KvFooterButton
            buttonActions={[
              {
                label: 'Continue',
                testID: 'marital-status-footer',
                disabled: !canContinue,
                onPress: onContinue,
              },
            ]}
          />
        </>
      }
    >
      <View style={[a.px8, a.pt16, a.pb24, a.gap8]}>
        {!isSmall && <Image source={picture} resizeMode="contain" style={{width: 105, height: 105}} />}
        <View accessible role="heading">
          <KvSize25Weight600 isParagraph color={TypographyColors.base}>
            {title}
          </KvSize25Weight600>
        </View>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {subtitle}
        </KvSize14Weight440>
      </View>
      {children}
    </AppLayout>
  );
}
