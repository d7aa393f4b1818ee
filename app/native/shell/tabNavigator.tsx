import {
  getDefaultHeaderHeight,
  Header,
  HeaderHeightContext,
  type HeaderOptions,
} from '@react-navigation/elements';
import {
  CommonActions,
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  NavigationProvider,
  type ParamListBase,
  type RouteProp,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native';
import type {ComponentType, ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useColumnSize} from '#/platform/column';
import type {RouteName, Routes} from '#/state/routes';

type Options = HeaderOptions & {
  tabIcon?: ComponentType<{isFocused: boolean}>;
  tabLabel?: (isFocused: boolean) => ReactNode;
  isLabelBesideIcon?: boolean;
  tabTestID?: string;
};
type Events = {tabPress: {data: undefined}};
type State = TabNavigationState<ParamListBase>;
type Props = DefaultNavigatorOptions<ParamListBase, string, State, Options, Events, unknown>;

type Navigation<Name extends RouteName> = NavigationProp<
  Routes,
  Name,
  string,
  TabNavigationState<Routes>,
  Options,
  Events
>;
export type TabProps<Name extends RouteName> = {navigation: Navigation<Name>; route: RouteProp<Routes, Name>};

/**
 * Tabs at the lower edge, of which only the open one exists: each starts afresh on return, under a header that floats over
 * it. The library's own tabs keep the frames of all, and draw them twice for every press.
 */
function TabNavigator(props: Props) {
  const {state, descriptors, navigation, render} = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    Options,
    Events
  >(TabRouter, props);
  const {top, bottom} = useScreenInsets();
  const headerHeight = getDefaultHeaderHeight(useColumnSize(), false, top);
  const {colors} = useTheme();

  const tabs = state.routes.flatMap(({key}) => descriptors[key] ?? []);
  const open = tabs[state.index];
  function press({key, name, params}: State['routes'][number]) {
    navigation.emit({type: 'tabPress', target: key});
    if (key !== open?.route.key)
      navigation.dispatch({...CommonActions.navigate(name, params), target: state.key});
  }

  return render(
    <View style={atomicStyles.flexOne}>
      {open && (
        <View style={[styles.scene, {backgroundColor: colors.background}]}>
          <NavigationProvider route={open.route} navigation={open.navigation}>
            <View style={styles.header}>
              <Header title="" {...open.options} headerStatusBarHeight={top} />
            </View>
          </NavigationProvider>
          <HeaderHeightContext value={headerHeight}>
            <View key={open.route.key} style={atomicStyles.flexOne}>
              {open.render()}
            </View>
          </HeaderHeightContext>
        </View>
      )}
      <View
        role="tablist"
        style={[styles.bar, {height: 60 + bottom, paddingBottom: bottom, borderColor: colors.border}]}
      >
        {tabs.map(tab => (
          <Tab
            key={tab.route.key}
            {...tab.options}
            isFocused={tab === open}
            onPress={() => press(tab.route)}
          />
        ))}
      </View>
    </View>,
  );
}

const Tab = ({
  tabIcon: Icon,
  tabLabel,
  isLabelBesideIcon,
  tabTestID,
  isFocused,
  onPress,
}: Options & {isFocused: boolean; onPress: () => void}) => (
  <KvPressable
    role="tab"
    aria-selected={isFocused}
    testID={tabTestID}
    turnsOffPressOpactity
    onPress={onPress}
    style={[styles.tab, isLabelBesideIcon && styles.wideTab]}
  >
    <View style={styles.icon}>{Icon && <Icon isFocused={isFocused} />}</View>
    {tabLabel?.(isFocused)}
  </KvPressable>
);

export const Tabs: TypedNavigator<{
  ParamList: Routes;
  NavigatorID: string;
  State: TabNavigationState<Routes>;
  ScreenOptions: Options;
  EventMap: Events;
  NavigationList: {[Name in RouteName]: Navigation<Name>};
  Navigator: typeof TabNavigator;
}> = createNavigatorFactory(TabNavigator)();

const styles = StyleSheet.create({
  scene: {flex: 1, overflow: 'hidden'},
  header: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none'},
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    backgroundColor: baseColors.bg,
  },
  tab: {flex: 1, alignItems: 'center', padding: 5},
  wideTab: {flexDirection: 'row', justifyContent: 'center'},
  icon: {width: 31, height: 28, alignItems: 'center', justifyContent: 'center'},
});
