import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Wheel} from '#/components/primary/vantile/pickers/Wheel';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';

export const YEAR_HEADING = 'Property Purchase Year';

const lastHundredYears = () =>
  Array.from({length: 100}, (_, back) => String(new Date().getFullYear() - back));

/** A year is chosen only when "Continue" is pressed. */
export function YearPicker({year, onChoose}: {year: string; onChoose: (year: string) => void}) {
  const [years] = useState(lastHundredYears);
  const [place, setPlace] = useState(Math.max(years.indexOf(year), 0));
  return (
    <View style={[atomicStyles.px12, atomicStyles.gap12]}>
      <View accessible role="heading">
        <KvSize16Weight520 textAlign="center">{YEAR_HEADING}</KvSize16Weight520>
      </View>
      <Wheel label="Year" entries={years} selected={place} onSelect={setPlace} />
      <KvFooterButton
        buttonActions={[
          {label: 'Continue', testID: 'button-year-continue', onPress: () => onChoose(years[place] ?? '')},
        ]}
      />
    </View>
  );
}
