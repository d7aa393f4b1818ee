import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {KovantraWhite} from '#/components/icons/KovantraWhite';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {getIsAssistedServiceChannel} from '#/services/experiments';
import {isImpersonated} from '#/services/impersonation';
import {useRead} from '#/state/store';

/** How many presses open the labs. */
const PRESSES = 3;

/** The home tab's title. For a relationship manager, pressing it three times opens the labs. */
export function HomeLogo() {
  const navigation = useNavigation();
  const presses = useRef(0);
  const isManager = useRead(() => getIsAssistedServiceChannel() && isImpersonated());
  if (!isManager) return <KovantraWhite />;
  return (
    <KvPressable
      onPress={() => {
        presses.current = (presses.current + 1) % PRESSES;
        if (!presses.current) navigation.navigate('labs');
      }}
    >
      <KovantraWhite />
    </KvPressable>
  );
}
