/*
 * Shows a fixed notice that there are no loans here, and under it two rows with what the app can
 * do for somebody who has one. It takes no props and reads no state; the single side effect is a
 * page-view event.
 */
import {type ReactNode, useEffect} from 'react';
import {Image, View} from 'react-native';
import {Compass} from '#/components/icons/Compass';
import {Funds} from '#/components/icons/Funds';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {routingEvents} from '#/features/auth/events';

/** Tells users who came for a loan what the app can do about loans. */
export function NoLoanPage() {
  // The empty dependency list logs the view once for each mount, not for each render. The arrow
  // also returns what loanUserPV returns, and React would take a function from there as the
  // cleanup.
  useEffect(() => routingEvents.onLoad.loanUserPV(), []);
  return (
    <AppLayout hideScreenTitle contentContainerStyle={[atomicStyles.gap24, atomicStyles.pt40]}>
      <View style={[atomicStyles.centerAlign, atomicStyles.px24, atomicStyles.gap12]}>
        <Image source={imageAssets.trafficCone} resizeMode="contain" style={{width: 160, height: 120}} />
        <KvSize20Weight600>No Loans Available</KvSize20Weight600>
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          Kovantra does not offer any loan-related services at the moment.
        </KvSize15Weight440>
      </View>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.gap16]}>
        <KvSize16Weight520 isParagraph>Kovantra doesn't offer loans, but you can still...</KvSize16Weight520>
        <Row icon={<Compass />}>Track existing loans and calculate EMIs in the app</Row>
        <Row icon={<Funds />}>Optimise your Mutual Fund investment strategies for early loan payouts</Row>
      </View>
    </AppLayout>
  );
}

/**
 * The text is typed as a plain string because it goes whole into one text component. As a const,
 * Row exists only after the module has run to this point, which is early enough, since NoLoanPage
 * reads it while rendering.
 */
const Row = ({icon, children}: {icon: ReactNode; children: string}) => (
  <View style={[atomicStyles.flexRow, atomicStyles.gap12]}>
    {icon}
    <View style={atomicStyles.flexOne}>
      <KvSize15Weight440 isParagraph color={TypographyColors.base}>
        {children}
      </KvSize15Weight440>
    </View>
  </View>
);
