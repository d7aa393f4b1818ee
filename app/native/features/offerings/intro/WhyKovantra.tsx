import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Section, whiteCard} from './Section';

const {kovantraSipOptimiseImage, growthStrategyImages, calendarImage, partitionImage} = imageAssets;

export const WhyKovantra = ({
  whyKovantra: [invest, stay, withdraw, closing = ''],
}: {
  whyKovantra: readonly string[];
}) => (
  <Reasons heading="Why Should I Choose Kovantra?">
    <Reason title="Invest Right" text={invest} picture={kovantraSipOptimiseImage} />
    <View style={[a.flexRow, a.gap12]}>
      <Reason isHalf title="Stay Invested Right" text={stay} picture={growthStrategyImages} />
      <Reason isHalf title="Withdraw Right " text={withdraw} picture={calendarImage} />
    </View>
    <Reason title={closing} picture={partitionImage} />
  </Reasons>
);

export const WhyFinancialPlanKovantra = () => (
  <Reasons heading="Why Choose this plan?">
    <Reason
      title="One SIP, Many Goals: Simplifying Your Financial Vision"
      picture={kovantraSipOptimiseImage}
    />
    <View style={[a.flexRow, a.gap12]}>
      <Reason isHalf title="Get right mix of funds for your investment" picture={growthStrategyImages} />
      <Reason isHalf title="Course correction for your portfolio" picture={calendarImage} />
    </View>
  </Reasons>
);

const Reasons = ({heading, children}: {heading: string; children: ReactNode}) => (
  <Section heading={heading}>
    <View style={a.gap12}>{children}</View>
  </Section>
);

type ReasonProps = {title: string; text?: string; picture: ImageSourcePropType; isHalf?: boolean};

const Reason = ({title, text, picture, isHalf = false}: ReasonProps) => (
  <View style={[whiteCard, a.gap8, isHalf && a.flexOne]}>
    <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
    {!!text && (
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
    )}
    <Image source={picture} resizeMode="contain" style={isHalf ? styles.corner : styles.wide} />
  </View>
);

const styles = StyleSheet.create({
  wide: {width: 304, maxWidth: '100%', height: 138, alignSelf: 'center'},
  corner: {width: 100, height: 65, alignSelf: 'flex-end', marginTop: 'auto'},
});
