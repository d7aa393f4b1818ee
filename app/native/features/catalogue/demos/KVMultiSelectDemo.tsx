import {KvMultiSelectCard} from '#/components/primary/vantile/choices/KvMultiSelectCard';

const options = ['first', 'second', 'third', 'fourth', 'fifth'].map((position, index) => {
  const name = `New multi select card ${position}`;
  return {key: `${index + 1}`, name, value: name, isChecked: false};
});

export const KVMultiSelectDemo = () => <KvMultiSelectCard multiData={options} clickCard={() => {}} />;
