import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {TimelineAchieved} from '../../../icons/TimelineAchieved';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvButton} from '../buttons/KvButton';
import {
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize16Weight520,
  TypographyColors,
} from '../typography';
import {RippleAnimation} from './RippleAnimation';

const StepStatus = {
  pending: 'pending',
  inProgress: 'in_progress',
  completed: 'completed',
  failed: 'failed',
} as const;

export type TimelineStep = {
  title: string;
  /** Shown while the step is the current one. */
  description?: string;
  /** Shown under a completed step when those are collapsed. */
  completedDescription?: string;
  statusDescription?: string;
  status?: (typeof StepStatus)[keyof typeof StepStatus];
  buttonText?: string;
  /** Gives the current step its button. */
  onButtonPress?: () => void;
};

type Props = {
  steps: readonly TimelineStep[];
  currentStepIndex?: number;
  completedSteps?: readonly number[];
  showCompletedStepsCollapsed?: boolean;
  heading?: string;
  showLastStepCompletedDescription?: boolean;
  lastStepCompletedDescription?: ReactNode;
};

/** How far something has come, and what can be done about its current step. */
export function TimelineSteps({
  steps,
  currentStepIndex,
  completedSteps = [],
  showCompletedStepsCollapsed = false,
  heading,
  showLastStepCompletedDescription = false,
  lastStepCompletedDescription,
}: Props) {
  return (
    <View style={[atomicStyles.bgWhite, atomicStyles.br12]}>
      {heading && (
        <View style={atomicStyles.mb20}>
          <KvSize15Weight460 color={TypographyColors.bold}>{heading}</KvSize15Weight460>
        </View>
      )}
      {steps.map((step, place) => {
        const isLast = place === steps.length - 1;
        const isCompleted = completedSteps.includes(place);
        const isCurrent = place === currentStepIndex;
        const isFailed = step.status === StepStatus.failed;
        return (
          <View key={place}>
            <View style={styles.step}>
              <View style={styles.indicator}>
                <Indicator isCompleted={isCompleted} isCurrent={isCurrent} isFailed={isFailed} />
              </View>
              <View style={[styles.texts, !isLast && atomicStyles.pb26]}>
                <KvSize16Weight520 isParagraph color={TypographyColors.bold}>
                  {step.title}
                </KvSize16Weight520>
                {isCurrent ? (
                  <CurrentStep {...step} isFailed={isFailed} />
                ) : (
                  <OtherStep {...step} isCollapsed={showCompletedStepsCollapsed && isCompleted} />
                )}
                {isLast && showLastStepCompletedDescription && (
                  <View style={atomicStyles.mt12}>{lastStepCompletedDescription}</View>
                )}
              </View>
            </View>
            {!isLast && (
              <View style={[styles.connector, {backgroundColor: connectorColor(isFailed, isCompleted)}]} />
            )}
          </View>
        );
      })}
    </View>
  );
}

function connectorColor(isFailed: boolean, isCompleted: boolean) {
  if (isFailed) return baseColors.red_600;
  return isCompleted ? baseColors.green_600 : baseColors.gray_300;
}

function Indicator({
  isCompleted,
  isCurrent,
  isFailed,
}: Record<'isCompleted' | 'isCurrent' | 'isFailed', boolean>) {
  if (isCompleted) return <TimelineAchieved width={16} height={16} />;
  if (isCurrent) return <RippleAnimation />;
  return <View style={[styles.circle, isFailed && styles.failed]} />;
}

function CurrentStep({
  description,
  statusDescription,
  buttonText,
  onButtonPress,
  isFailed,
}: TimelineStep & {isFailed: boolean}) {
  return (
    <>
      {description && <Note top={8}>{description}</Note>}
      {statusDescription && <Note top={6}>{statusDescription}</Note>}
      {onButtonPress && (
        <KvButton
          variant={isFailed ? 'secondary' : 'primary'}
          onPress={onButtonPress}
          additionalStyles={styles.button}
        >
          {buttonText || (isFailed ? 'Retry' : 'Next →')}
        </KvButton>
      )}
    </>
  );
}

function OtherStep({
  completedDescription,
  statusDescription,
  isCollapsed,
}: TimelineStep & {isCollapsed: boolean}) {
  if (!isCollapsed) return statusDescription && <Note top={6}>{statusDescription}</Note>;
  return (
    completedDescription && (
      <View style={atomicStyles.mt4}>
        <KvSize14Weight520 isParagraph color={TypographyColors.weak}>
          {completedDescription}
        </KvSize14Weight520>
      </View>
    )
  );
}

const Note = ({top, children}: {top: number; children: string}) => (
  <View style={{marginTop: top}}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {children}
    </KvSize15Weight440>
  </View>
);

const styles = StyleSheet.create({
  step: {flexDirection: 'row', alignItems: 'flex-start', gap: 20},
  indicator: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1, paddingTop: 4},
  circle: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: baseColors.gray_300,
    backgroundColor: baseColors.white,
  },
  failed: {borderColor: baseColors.red_600, backgroundColor: baseColors.red_600},
  connector: {position: 'absolute', left: 15, top: 24, bottom: -10, width: 2},
  // Wide enough for its label on a narrow phone, too.
  button: {marginTop: 16, width: '30%', minWidth: 96, alignSelf: 'flex-start'},
});
