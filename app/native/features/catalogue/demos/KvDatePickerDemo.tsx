import {useState} from 'react';
import {KvDatePicker} from '#/components/primary/vantile/pickers/KvDatePicker';

const nothing = () => {};

/** The picker is open when its section opens. To see it again, open the section again. */
export function KvDatePickerDemo() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <KvDatePicker
      show={isOpen}
      date={new Date()}
      minDate={new Date('2022-11-19')}
      maxDate={new Date('2023-11-19')}
      onValueChange={nothing}
      onDismiss={() => setIsOpen(false)}
    />
  );
}
