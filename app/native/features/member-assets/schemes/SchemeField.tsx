import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {ChoiceSheet} from '#/components/primary/vantile/pickers/ChoiceSheet';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {getGroupedGovernmentSchemesList} from '#/features/portfolio/wealth/holdings';
import {NPS_CONSTANTS} from '#/features/portfolio/wealth/schemeCodes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getFirmModalLabel} from '../components/getFirmModalLabel';
import {getFilterGovermentList, type SchemeEntry} from './catalogue';
import {selectGovtScheme} from './slice';

const getSchemeId = ({scheme_id, tier_type}: SchemeEntry) =>
  tier_type ? `${scheme_id}-${tier_type}` : scheme_id;

const getSchemeName = ({scheme_name, tier_type}: SchemeEntry) =>
  tier_type ? `${scheme_name} ${tier_type === NPS_CONSTANTS.NPS_ONE ? 'T-1' : 'T-2'}` : scheme_name;

/** Lists the schemes that the member doesn't track yet. */
export function SchemeField() {
  const dispatch = useAppDispatch();
  const {
    govtSchemeList,
    radioSelectGovtScheme: chosen,
    selectedSchemeName,
    govtSchemeInstrumentId,
  } = useAppSelector(state => state.govtScheme);
  const tracked = useAppSelector(getGroupedGovernmentSchemesList);
  const [isChoosing, setChoosing] = useState(false);
  const options = getFilterGovermentList(Object.keys(tracked), govtSchemeList).map(scheme => {
    const key = getSchemeId(scheme);
    const name = getSchemeName(scheme);
    const color = key === chosen.key ? TypographyColors.high_contrast : TypographyColors.low_contrast;
    return {key, name, label: getFirmModalLabel(name, scheme.logo_url, {logoSize: 36, color})};
  });
  return (
    <View style={atomicStyles.mb20}>
      <KvDropdown
        label="Scheme"
        placeholder="Select a scheme"
        testID="dropdown-scheme"
        selectedValue={selectedSchemeName}
        isDisabled={!!govtSchemeInstrumentId}
        dropdownClick={() => setChoosing(true)}
      />
      <ChoiceSheet
        open={isChoosing}
        onClose={() => setChoosing(false)}
        title="Select a Government Scheme"
        options={options}
        selectedKey={chosen.key}
        onPick={({key, name}) => dispatch(selectGovtScheme({key, label: name}))}
        canContinue={!!chosen.key}
        onContinue={() => setChoosing(false)}
      />
    </View>
  );
}
