import {Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useState} from 'react';
import {View} from 'react-native';
import type {ItemProps} from './SAccordionItem';

type Item = ReactElement<ItemProps>;

const itemsOf = (children: ReactNode) => Children.toArray(children).filter(isValidElement) as Item[];

/** Sections that fold open and shut. Each is identified by its key. */
export function SAccordion({openSingle = false, children}: {openSingle?: boolean; children?: ReactNode}) {
  const items = itemsOf(children);
  const [open, setOpen] = useState(() => items.filter(item => item.props.isOpened).map(item => item.key));
  function toggle(key: string | null) {
    if (open.includes(key)) setOpen(open.filter(other => other !== key));
    else setOpen(openSingle ? [key] : [...open, key]);
  }
  return (
    <View>
      {items.map(item =>
        cloneElement(item, {isOpened: open.includes(item.key), onHeaderClick: () => toggle(item.key)}),
      )}
    </View>
  );
}
