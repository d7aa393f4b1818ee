import {useScrollToTop} from '@react-navigation/native';
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {Loader} from '#/components/overlay/Loader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useFirstPaint} from '#/components/useFirstPaint';
import {useScrollDepth} from '#/components/useScrollDepth';
import {InsightEvents} from '#/features/dashboards/events';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import type {ScreenProps} from '#/state/routes';
import {AdvisoryHeader} from '../tab/AdvisoryHeader';
import {CompleteSignup} from '../tab/CompleteSignup';
import {DynamicWidgetRenderer} from '../tab/DynamicWidgetRenderer';
import {NavBar} from '../tab/NavBar';
import {useAdvisoryTab, useDrawnCount} from '../tab/useAdvisoryTab';
import {toWidgetName, useSections} from '../tab/useSections';

const HEADER = {headerTitle: () => <KovantraLogoWithoutVuvoreve />};

/** Scrolled further than this, in points, somebody is reading the tab. */
const READING = 500;

/** Shows the widgets that the service has chosen for this investor. */
export function AdvisoryTabScreen(props: ScreenProps<'explore'>) {
  if (useFirstPaint()) return <Page {...props} />;
  // First draw only the heading, so that the tab reacts at once.
  return (
    <SContainerView>
      <CompleteSignup />
      <View style={a.mx12}>
        <AdvisoryHeader />
      </View>
    </SContainerView>
  );
}

function Page({navigation, route}: ScreenProps<'explore'>) {
  const {layout, isWaiting, hasFailed, load} = useAdvisoryTab();
  const drawn = useDrawnCount(isWaiting ? 0 : layout.widgets.length);
  const {page, content, onPlace, goTo, stop} = useSections({
    isDrawn: !isWaiting && drawn >= layout.widgets.length,
    requested: toWidgetName(route.params?.sectionId),
    onServed: () => navigation.setParams({sectionId: ''}),
  });
  useScrollToTop(page);
  const measures = useScrollDepth(InsightEvents.onScroll.advisoryScroll);
  const isRead = useRef(false);

  return (
    <AppLayout
      {...measures}
      hideScreenTitle
      keyboardAvoidingView
      showsVerticalScrollIndicator={false}
      contentTopOffsetRef={page}
      contentContainerStyle={a.pb0}
      customNavigationOptions={HEADER}
      stickyElement={<CompleteSignup />}
      onScroll={event => {
        measures.onScroll(event);
        if (isRead.current || event.nativeEvent.contentOffset.y <= READING) return;
        isRead.current = true;
        logPlotlineEvent('Advisory Tab Scroll');
      }}
    >
      <View ref={content} collapsable={false} onTouchStart={stop}>
        <AdvisoryHeader />
        {isWaiting ? (
          <View style={styles.waiting}>
            <Loader isLoaderShown noHeight />
          </View>
        ) : (
          <>
            <NavBar
              widgetJsonData={layout}
              onNavigateToSection={({id, title}) => {
                InsightEvents.onClick.navItemClick(title);
                goTo(id);
              }}
            />
            {hasFailed && <FailedLoad what="your advice" onRetry={load} />}
            <DynamicWidgetRenderer widgetData={layout} count={drawn} onPlace={onPlace} />
          </>
        )}
      </View>
    </AppLayout>
  );
}

const styles = StyleSheet.create({waiting: {height: 320, marginHorizontal: -12}});
