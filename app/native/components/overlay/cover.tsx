import {type ReactNode, useLayoutEffect, useState, useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';

/** The layers that cover the app now, the topmost last. */
let layers: object[] = [];
const listeners = new Set<() => void>();

function change(next: object[]) {
  layers = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Has screen readers pass over all that lies below a layer while it is open. Tells whether it lies below another one itself. */
export function useCover(isOpen = true) {
  const [layer] = useState(() => ({}));
  useLayoutEffect(() => {
    if (!isOpen) return;
    change([...layers, layer]);
    return () => change(layers.filter(other => other !== layer));
  }, [isOpen, layer]);
  return useSyncExternalStore(subscribe, () => layers.includes(layer) && layers.at(-1) !== layer);
}

type Props = {isCovered: boolean; children: ReactNode};

/** What a layer may cover. */
export const Coverable = ({isCovered, children}: Props) => (
  <View aria-hidden={isCovered} collapsable={false} style={styles.fill}>
    {children}
  </View>
);

/** All that lies below the layers. */
export function Ground({children}: {children: ReactNode}) {
  const isCovered = useSyncExternalStore(subscribe, () => layers.length > 0);
  return <Coverable isCovered={isCovered}>{children}</Coverable>;
}

const styles = StyleSheet.create({fill: {...StyleSheet.absoluteFill, pointerEvents: 'box-none'}});
