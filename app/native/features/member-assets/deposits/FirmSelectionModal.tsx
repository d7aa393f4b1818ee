import {useState} from 'react';
import {ChoiceSheet} from '#/components/primary/vantile/pickers/ChoiceSheet';
import {useAppSelector} from '#/state/store';
import {getFirmModalLabel} from '../components/getFirmModalLabel';
import type {Firm} from './depositEntry';

type Props = {
  shouldShowFirmModal: boolean;
  toggleModal: (isOpen: boolean) => void;
  selectedFirm: Firm;
  setSelectedFirm: (firm: Firm) => void;
};

/** The list of banks. The search matches the beginning of the name. */
export function FirmSelectionModal({shouldShowFirmModal, toggleModal, selectedFirm, setSelectedFirm}: Props) {
  const firmList = useAppSelector(state => state.fixedDeposit.firmList);
  const [search, filterFirmList] = useState('');
  const filteredFirmList = firmList
    .filter(({bank_name}) => bank_name.toLowerCase().startsWith(search.toLowerCase()))
    .map(({bank_id, bank_name, bank_logo_url}) => ({
      key: String(bank_id),
      title: bank_name,
      label: getFirmModalLabel(bank_name, bank_logo_url),
    }));
  return (
    <ChoiceSheet
      open={shouldShowFirmModal}
      onClose={() => toggleModal(false)}
      title="Select an Organisation"
      search={{
        placeholder: 'Search by organisation name',
        onSearch: filterFirmList,
        empty: ["Oops, we didn't find a match for that!", 'Try searching for a different organisation'],
      }}
      options={filteredFirmList}
      selectedKey={selectedFirm.key}
      onPick={({key, title}) => setSelectedFirm({key, title})}
      onContinue={() => toggleModal(false)}
      canContinue={filteredFirmList.length > 0}
    />
  );
}
