import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {KvSize16Weight440} from '#/components/primary/vantile/typography';

const investors = [
  {key: 'Meera Iyer', label: 'Meera Iyer', disabled: true},
  {key: 'Arjun Iyer', label: 'Arjun Iyer'},
  {key: 'Kavya Iyer', label: 'Kavya Iyer'},
];

export function ActionSheetDemo() {
  const [isOpen, setOpen] = useState(false);
  const [selected, setSelected] = useState({key: '', label: ''});
  const close = () => setOpen(false);
  return (
    <View>
      <KvButton onPress={() => setOpen(true)}>Show Action Sheet</KvButton>
      <View style={atomicStyles.mt20}>
        <KvSize16Weight440>Selected - {selected.label}</KvSize16Weight440>
      </View>
      <KvActionSheet
        open={isOpen}
        onClose={close}
        headerText="Select Investor"
        footer={{text: 'Cancel', onPress: close}}
      >
        <KvRadioGroup options={investors} selectedOption={selected} onClickHandler={setSelected} />
      </KvActionSheet>
    </View>
  );
}
