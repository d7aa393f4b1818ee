import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {KovantraWhite} from '#/components/icons/KovantraWhite';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {getIsAssistedServiceChannel} from '#/services/experiments';
import {isImpersonated} from '#/services/impersonation';
import {useRead} from '#/state/store';

/** The press that opens the labs. */
const THIRD = 3;

/** The home tab's title. A relationship manager has the labs behind it. */
export function HomeLogo() {
  const navigation = useNavigation();
  const presses = useRef(0);
  const isManager = useRead(() => getIsAssistedServiceChannel() && isImpersonated());
  if (!isManager) return <KovantraWhite />;
  return (
    <KvPressable
      onPress={() => {
        presses.current = (presses.current + 1) % THIRD;
        if (!presses.current) navigation.navigate('labs');
      }}
    >
      <KovantraWhite />
    </KvPressable>
  );
}
