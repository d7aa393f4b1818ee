import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {KvSearchInput} from '#/components/primary/vantile/inputs/KvSearchInput';
import {KvSize15Weight460} from '#/components/primary/vantile/typography';
import {DEMO_SEARCH_HOST} from '#/services/config';

type Found = {name: string; type: string};

export function KvSearchBoxDemo() {
  const [found, setFound] = useState<Found[]>([]);
  async function search(text: string) {
    const answer = await fetch(`${DEMO_SEARCH_HOST}/api/search?q=${encodeURIComponent(text)}`);
    const {data} = await answer.json();
    if (data) setFound(data.items ?? []);
  }
  return (
    <View style={[atomicStyles.mr32, atomicStyles.ml8]}>
      <KvSearchInput
        placeholder="Enter search value"
        getFilterData={text => {
          // If a search fails, the last results stay.
          search(text).catch(() => {});
        }}
      />
      {found.map(({name, type}, index) => (
        <View key={index} style={atomicStyles.mb12}>
          <BaseCard
            id={index}
            primaryText={<KvSize15Weight460>{name}</KvSize15Weight460>}
            label={<KvSize15Weight460>{type}</KvSize15Weight460>}
          />
        </View>
      ))}
    </View>
  );
}
