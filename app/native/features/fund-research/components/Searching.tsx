import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Skeleton} from '#/components/Skeleton';
import {ListHeading} from './ListHeading';

const PLACES = Array.from({length: 10}, (_, place) => place);

/** A placeholder while funds are loading. */
export const Searching = () => (
  <View style={[a.flexOne, a.overflowHidden, a.px12, a.pt8]}>
    <ListHeading>Searching...</ListHeading>
    {PLACES.map(place => (
      <View key={place} style={[a.bgWhite, a.br14, a.mb12]}>
        <Skeleton height={70} radius={14} />
      </View>
    ))}
  </View>
);
