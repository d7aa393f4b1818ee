import {CommonActions, useIsFocused} from '@react-navigation/native';
import {Component, type ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {headerAwareLayout, type LaidOutScreen} from '#/components/primary/vantile/layout/useScreenInsets';
import {screen} from '#/components/screen';
import {isUserDataAvailable} from '#/domain/members';
import {appState} from '#/platform/appState';
import {useFocusReturn} from '#/platform/focusTrap';
import {commonTrackEventApp} from '#/services/analytics/events';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import {getHomeStack, getNavigationRef} from '#/state/navigationRef';
import {getState} from '#/state/store';

const BrokenPage = screen(() => import('./BrokenPage').then(m => m.BrokenPage));

/** Resets the stack instead of going back: the screen that crashed may be home itself. */
function goHome() {
  const name = isUserDataAvailable(getState()) ? 'home' : 'authentication';
  const params = name === 'home' ? undefined : {is_logged_in: true, isSignup: false};
  getNavigationRef()?.dispatch({
    ...CommonActions.reset({index: 0, routes: [{name, params}]}),
    target: getHomeStack()?.key,
  });
}

type Props = {name: string; isUnderHeader: boolean; children: ReactNode};

/** A screen that fails while it is drawn is replaced by an apology, and the rest of the app stays. */
class ContainedScreen extends Component<Props> {
  override state = {hasFailed: false};

  static getDerivedStateFromError = () => ({hasFailed: true});

  override componentDidCatch(error: Error) {
    const errorName = 'Something Went Wrong Error';
    handleError({error, errorName, errorType: ErrorTypes.jsError, currentRouteName: this.props.name});
    commonTrackEventApp(`${errorName} PV`, {error_display_type: 'screen', app_state: appState()});
  }

  override render() {
    const {isUnderHeader, children} = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <View testID="crashed-screen" style={atomicStyles.flexOne}>
        <BrokenPage isUnderHeader={isUnderHeader} onPress={goHome} />
      </View>
    );
  }
}

function FocusReturn() {
  useFocusReturn(useIsFocused());
  return null;
}

type Screen = LaidOutScreen & {route: {key: string; name: string}};

/** A navigator's `screenLayout`. */
export const containedLayout = ({route, options, children}: Screen) =>
  headerAwareLayout({
    options,
    children: (
      <ContainedScreen key={route.key} name={route.name} isUnderHeader={options.headerShown !== false}>
        <FocusReturn />
        {children}
      </ContainedScreen>
    ),
  });
