import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize34Weight600,
} from '#/components/primary/vantile/typography';

type Props = {heading: string; amount?: number; unit?: string; children: ReactNode};

/** The monthly amount that a goal needs. */
export const SipBanner = ({heading, amount, unit, children}: Props) => (
  <View
    testID="goal-sip-banner"
    style={[a.cardRadius, a.pa20, a.gap8, {backgroundColor: baseColors.gradient_color_start}]}
  >
    <KvSize15Weight520 isParagraph textAlign="center">
      {heading}
    </KvSize15Weight520>
    {amount !== undefined && (
      <KvSize34Weight600 isParagraph textAlign="center">
        <SAmount testID="goal-sip-amount">{amount}</SAmount>
        {!!unit && <KvSize16Weight520 isParagraph>{unit}</KvSize16Weight520>}
      </KvSize34Weight600>
    )}
    <KvSize15Weight440 isParagraph textAlign="center">
      {children}
    </KvSize15Weight440>
  </View>
);
