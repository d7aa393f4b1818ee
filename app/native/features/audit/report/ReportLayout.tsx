import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {PageIntro} from '#/features/profile/components/PageIntro';

type Props = {
  intro: string;
  /** Shown below the intro, on the header's white background. */
  top?: ReactNode;
  footer?: ReactNode;
  children?: ReactNode;
};

/** The page of "Portfolio Health", with or without a report. */
export const ReportLayout = ({intro, top, footer, children}: Props) => (
  <AppLayout
    title="Portfolio Health"
    headerBackgroundColor={baseColors.white}
    headerTransparent={false}
    noHeaderMargin
    footerSection={footer}
  >
    <View style={[a.edgeToEdge, a.bgWhite, a.px12, !!top && a.pb20, a.mb16]}>
      <PageIntro>{intro}</PageIntro>
      {top}
    </View>
    <View style={a.gap12}>{children}</View>
  </AppLayout>
);
