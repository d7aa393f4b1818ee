import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {NUMBER_2000} from '#/domain/numbers';
import {callUpdateFeatureKeys} from '#/features/portfolio/wealth/wealthSlice';
import {restartApp} from '#/platform/restart';
import {commonTrackEventApp} from '#/services/analytics/events';
import {
  getIsAssistedServiceChannel,
  getIsGenesisWeb,
  getIsProjectGenesis,
  useIsAssisted,
} from '#/services/experiments';
import {isImpersonated, setAdvisoryEnabled} from '#/services/impersonation';
import {pause} from '#/services/poll';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';

type Change = {project_genesis?: boolean; assisted_service?: boolean};

/** Whatever the service answers, the app starts anew with the keys that it holds. */
async function writeKeys(change: Change) {
  const keys = {
    genesis_web: getIsGenesisWeb(),
    project_genesis: getIsProjectGenesis(),
    assisted_service: getIsAssistedServiceChannel(),
    ...change,
  };
  const flags = Object.entries(keys).map(([key, value]) => ({
    type: 'boolean' as const,
    value: Boolean(value),
    key,
  }));
  await dispatch(
    callUpdateFeatureKeys({payloadData: {api_version: '1.0', data: {kind: 'feature', attributes: {flags}}}}),
  );
  await pause(NUMBER_2000);
}

/** Switches between the app's experiences. No menu leads here. */
export function Labs({navigation}: ScreenProps<'labs'>) {
  const isReportOnly = useIsAssisted();
  const isUnified = Boolean(useRead(getIsProjectGenesis));
  useOnMount(() => {
    commonTrackEventApp('Labs PV');
  });

  const [handleToggle] = useOnePress((_, change: Change) =>
    withLoader(writeKeys(change), 'Switching your experience').then(restartApp),
  );

  function toggleReportOnly(isOn: boolean) {
    if (!isImpersonated()) return handleToggle({assisted_service: isOn});
    // A manager changes their own view, for this visit, and nothing of the customer's.
    setAdvisoryEnabled(!isOn);
    navigation.reset({index: 0, routes: [{name: 'home'}]});
  }

  return (
    <AppLayout title="Labs" headerBackgroundColor={baseColors.white} headerTransparent={false} noHeaderMargin>
      <View style={[a.bgWhite, a.pb12, {marginHorizontal: -12}]} />
      <View style={[a.gap12, a.mt16]}>
        <SwitchCard
          label="Report only app"
          description="Disable this to see advice & place transaction"
          testID="switch-assisted-service-toggle"
          enabled={isReportOnly}
          onToggle={toggleReportOnly}
        />
        <SwitchCard
          label="Unified Portfolio"
          description={'One single portfolio for all \ngoals + financial plan'}
          testID="switch-project-genesis-toggle"
          enabled={isUnified}
          onToggle={isOn => handleToggle({project_genesis: isOn})}
        />
      </View>
    </AppLayout>
  );
}
