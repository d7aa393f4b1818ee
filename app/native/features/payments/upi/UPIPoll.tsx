import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {Image, Text, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {TIMER_INTERVAL} from '#/domain/numbers';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {useGuard} from '#/state/useGuard';
import {useBareHeader} from '../hooks/useBareHeader';
import {isUpiSettled, SIXTY_SECOND, TEN_SECOND, UPI_PAYMENT_FAILED} from './constants';
import {SECONDS_ALLOWED, secondsLeftAfter} from './requests';

const POLL_INTERVAL = 2000;
const WAIT_AFTER_FAILURE = 2000;

const twoDigits = (number: number) => `${number < TEN_SECOND ? '0' : ''}${number}`;

type Props = {
  paymentTitle: string;
  paymentExplanation: string;
  paymentStatus: string | null;
  /** When the request was sent, in milliseconds. */
  upiRequestedAt: number;
  checkPaymentStatus: () => void;
  /** The payment has ended, or the time is up. */
  nextStepOnConfirm: () => void;
};

/** Waits for the investor to approve the request in their UPI app. */
export function UPIPoll({
  paymentTitle,
  paymentExplanation,
  paymentStatus,
  upiRequestedAt,
  checkPaymentStatus,
  nextStepOnConfirm,
}: Props) {
  const isFocused = useIsFocused();
  const guard = useGuard();
  const isSettled = isUpiSettled(paymentStatus);
  const secondsLeft = useSecondsLeft(upiRequestedAt, isSettled);
  const isOver = isSettled || secondsLeft === 0;
  useBareHeader(baseColors.white);

  // Asks at fixed intervals, without waiting for the answer before. After a failed question the next one follows.
  const ask = useEffectEvent(() => void quietly(checkPaymentStatus));
  const startAsking = useEffectEvent(() => {
    const times = (SECONDS_ALLOWED * TIMER_INTERVAL) / POLL_INTERVAL;
    poll(() => ask(), {every: POLL_INTERVAL, times, waitsFirst: true, isCurrent: guard.begin()});
    return guard.cancel;
  });
  useEffect(() => (isFocused && !isOver ? startAsking() : undefined), [isFocused, isOver]);

  const handOver = useEffectEvent(nextStepOnConfirm);
  const scheduleHandOver = useEffectEvent(() =>
    setTimeout(() => handOver(), paymentStatus === UPI_PAYMENT_FAILED ? WAIT_AFTER_FAILURE : 0),
  );
  useEffect(() => {
    if (!isOver) return;
    const timer = scheduleHandOver();
    return () => clearTimeout(timer);
  }, [isOver]);

  return (
    <SContainerView notchAreabackground={baseColors.white}>
      <View
        style={[
          atomicStyles.flexOne,
          atomicStyles.justifyContentCenter,
          atomicStyles.px24,
          atomicStyles.pb56,
        ]}
      >
        <Image
          source={imageAssets.flyingActiveImage}
          resizeMode="contain"
          style={[atomicStyles.alignSelfCenter, {width: 220, height: 180}]}
        />
        <View style={[atomicStyles.dividerGray100, atomicStyles.my24]} />
        <View accessible role="heading" style={atomicStyles.mb12}>
          <KvSize20Weight600 textAlign="center">{paymentTitle}</KvSize20Weight600>
        </View>
        <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
          {paymentExplanation}
        </KvSize15Weight440>
        <View
          style={[
            atomicStyles.cardContainer,
            atomicStyles.bgGray50,
            atomicStyles.alignItemsCenter,
            atomicStyles.gap12,
            atomicStyles.mt32,
          ]}
        >
          <KvSize15Weight440 color={TypographyColors.weak}>Complete the transaction within</KvSize15Weight440>
          <View role="timer">
            <KvSize25Weight600>
              <Text style={atomicStyles.monoSpace}>
                {twoDigits(Math.floor(secondsLeft / SIXTY_SECOND))}:{twoDigits(secondsLeft % SIXTY_SECOND)}
              </Text>
            </KvSize25Weight600>
          </View>
        </View>
      </View>
    </SContainerView>
  );
}

function useSecondsLeft(upiRequestedAt: number, isStopped: boolean) {
  const [secondsLeft, setSecondsLeft] = useState(() => secondsLeftAfter(upiRequestedAt));
  const isRunning = !isStopped && secondsLeft > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSecondsLeft(secondsLeftAfter(upiRequestedAt)), TIMER_INTERVAL);
    return () => clearInterval(timer);
  }, [isRunning, upiRequestedAt]);
  return secondsLeft;
}
