import {useState} from 'react';
import {OTHER_INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getInvestmentsGroupedByProduct} from '#/features/portfolio/wealth/holdings';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {useAppSelector} from '#/state/store';
import {AssetSheet} from '../components/AssetSheet';
import {ProductGroupSection} from '../components/ProductGroupSection';

/** Groups without a form. They are shown only if the member has something in them, which can only be removed. */
export function OtherSections() {
  const [chosen, setChosen] = useState<HoldingRow>();
  const name = chosen?.instrument_name ?? '';
  return (
    <>
      {Object.values(OTHER_INSTRUMENT_PRODUCT_GROUP).map(group => (
        <OtherGroup key={group} group={group} onChoose={setChosen} />
      ))}
      <AssetSheet
        asset={chosen}
        isOpen={!!chosen}
        onClose={() => setChosen(undefined)}
        header={name}
        remove={{title: 'Delete Account', subTitle: 'Remove this investment from Kovantra'}}
        question={{
          title: 'Delete Account?',
          message: `Your savings in ${name} linked to this account will be deleted from your Kovantra total wealth. Do you want to continue?`,
        }}
        toast={`${name} removed`}
      />
    </>
  );
}

function OtherGroup({group, onChoose}: {group: string; onChoose: (row: HoldingRow) => void}) {
  const instruments = useAppSelector(state => getInvestmentsGroupedByProduct(state, group));
  return (
    <ProductGroupSection
      productGroup={group}
      instruments={instruments}
      hasZeroState={false}
      singleClickHandler={onChoose}
    />
  );
}
