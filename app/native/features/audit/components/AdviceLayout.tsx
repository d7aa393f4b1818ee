import type {StackNavigationOptions} from '@react-navigation/stack';
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {pageMoved} from '#/components/pageMoves';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';

type Props = {
  title: string;
  /** Shown below the title, on the same white background. */
  intro: ReactNode;
  footer: ReactNode;
  headerOptions?: StackNavigationOptions;
  children: ReactNode;
};

/** The layout of the pages with the recommended exits and the funds to buy instead. */
export const AdviceLayout = ({title, intro, footer, headerOptions, children}: Props) => (
  <AppLayout
    title={title}
    headerBackgroundColor={baseColors.white}
    headerTransparent={false}
    noHeaderMargin
    customNavigationOptions={headerOptions}
    footerSection={footer}
    onScroll={pageMoved}
    onContentSizeChange={pageMoved}
  >
    <View
      style={[
        atomicStyles.edgeToEdge,
        atomicStyles.bgWhite,
        atomicStyles.px20,
        atomicStyles.pb20,
        atomicStyles.gap8,
      ]}
    >
      {intro}
    </View>
    {children}
  </AppLayout>
);
