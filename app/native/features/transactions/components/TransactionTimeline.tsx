import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {INVESTMENT} from '#/domain/accountConstants';
import {DD_MMMM_YYYY} from '#/domain/dates';
import {formatInIndia} from '#/domain/indianTime';
import {IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import {commonTrackEventApp} from '#/services/analytics/events';
import {openExternalLink} from '#/services/analytics/urls';
import {STAGGERING_ARTICLE_URL} from '#/services/config';
import {STATUS_FAILED, STATUS_SUCCESS} from '../constants';
import type {TimelineStep} from '../timeline';

type Props = {
  timelines: TimelineStep[];
  heading?: string;
  /** What "Know more" does, except at the first step of a staggered investment. */
  bottomCta?: () => void;

  // For the event of an investor's first investment
  isFirstTimeInvest?: boolean;
  displayStatus?: string;
  transactionType?: string;
  transactionId?: string;
  transactionOffering?: string;
  transactionAmount?: string | number | null;
};

const STAGGERING = 'What is staggering?';

/** How far a transaction has come. */
export function TransactionTimeline(props: Props) {
  const {timelines, heading, bottomCta} = props;
  const [isSheetOpen, setSheetOpen] = useState(false);
  useFirstInvestmentEvent(props);
  if (!timelines.length) return null;

  function openArticle() {
    setSheetOpen(false);
    openExternalLink(STAGGERING_ARTICLE_URL);
  }

  return (
    <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.py20]}>
      {!!heading && (
        <View accessible role="heading" style={atomicStyles.mb24}>
          <KvSize16Weight520>{heading}</KvSize16Weight520>
        </View>
      )}
      {timelines.map((step, place) => (
        <Step
          key={place}
          step={step}
          isLast={place === timelines.length - 1}
          onKnowMore={bottomCta && place === 0 && step.isStaggered ? () => setSheetOpen(true) : bottomCta}
        />
      ))}
      <KvBottomSheet open={isSheetOpen} onDismiss={() => setSheetOpen(false)} label={STAGGERING}>
        <View style={atomicStyles.px12}>
          <SheetTitle title={STAGGERING}>
            Staggered investments within Kovantra are a way of dividing your investment amount into multiple
            instructions that are spread over time. This helps you invest beyond your bank mandate limit
            without creating multiple folios and avoid order cancellation.
          </SheetTitle>
          <KvButton variant="tertiaryLight" testID="button-know-more" onPress={openArticle}>
            Know More
          </KvButton>
        </View>
      </KvBottomSheet>
    </View>
  );
}

function useFirstInvestmentEvent(props: Props) {
  const {displayStatus} = props;
  const log = useEffectEvent((status?: string) => {
    const isPlaced =
      status === SCHEDULED || (status === IN_PROGRESS && props.timelines[1]?.status === STATUS_SUCCESS);
    if (!isPlaced || !props.isFirstTimeInvest || props.transactionType !== INVESTMENT) return;
    commonTrackEventApp('First Transaction Completed', {
      journey_completed: 'new_investment',
      transaction_id: props.transactionId,
      offering_code: props.transactionOffering ?? '',
      transaction_amount: props.transactionAmount ?? '',
    });
  });
  useEffect(() => log(displayStatus), [displayStatus]);
}

function timelineStyles({status, currentStep, completed}: TimelineStep) {
  const color = status === STATUS_FAILED ? baseColors.red_600 : baseColors.green_600;
  const ring = currentStep && {borderColor: color, backgroundColor: baseColors.white};
  if (currentStep || status === STATUS_FAILED) return {ring, dot: {backgroundColor: color}};
  return {ring, dot: completed ? atomicStyles.bgGray400 : [atomicStyles.bgWhite, atomicStyles.borderGray400]};
}

function Step({step, isLast, onKnowMore}: {step: TimelineStep; isLast: boolean; onKnowMore?: () => void}) {
  const {date, message, currentStep, statusDescription} = step;
  const {ring, dot} = timelineStyles(step);
  return (
    <View style={[atomicStyles.flexRow, atomicStyles.gap12]}>
      <View>
        {!isLast && <View style={styles.connector} />}
        <View style={[styles.ring, ring]}>
          <View style={[styles.dot, dot]} />
        </View>
      </View>
      <View style={[atomicStyles.flexOne, atomicStyles.gap6, atomicStyles.pt4, !isLast && atomicStyles.pb32]}>
        <KvSize14Weight440 color={TypographyColors.weak}>
          {formatInIndia(date, DD_MMMM_YYYY)}
        </KvSize14Weight440>
        <KvSize15Weight520
          isParagraph
          color={currentStep ? TypographyColors.high_contrast : TypographyColors.base}
        >
          {message}
        </KvSize15Weight520>
        {!!statusDescription && (
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {statusDescription}
          </KvSize15Weight440>
        )}
        {!!statusDescription && onKnowMore && (
          <KvPressable
            role="button"
            testID="touchable-know-more"
            hitSlop={14}
            style={atomicStyles.alignSelfStart}
            onPress={() => onKnowMore()}
          >
            <KvSize15Weight520 isParagraph textDecorationLine="underline">
              Know more
            </KvSize15Weight520>
          </KvPressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // From the middle of this row's dot to that of the next.
  connector: {
    position: 'absolute',
    top: 12,
    bottom: -12,
    left: 11,
    width: 2,
    backgroundColor: baseColors.gray_200,
  },
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: baseColors.transparent,
  },
  dot: {width: 14, height: 14, borderRadius: 7},
});
