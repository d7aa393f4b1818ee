import {useEffect} from 'react';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {govtSchemeEvents} from '../events';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {currentOwner} from '../owner';
import {getEventsName} from '../schemes/constants';
import {NpsForm} from '../schemes/NpsForm';
import {NscForm} from '../schemes/NscForm';
import {OtherGsForms} from '../schemes/OtherGsForms';
import {SchemeField} from '../schemes/SchemeField';
import {
  addSchemePayload,
  isCertificate,
  isPension,
  isSchemeChanged,
  isValidScheme,
} from '../schemes/schemeEntry';
import {getGovtSchemeList, submitGovtScheme, updateGovtScheme} from '../schemes/slice';

const log = govtSchemeEvents.onLoad.govtSchemeLoad;
const instrument_updated = 'Government Scheme';

export function SelectGovtScheme({route}: ScreenProps<'select_govt_scheme'>) {
  const dispatch = useAppDispatch();
  const entry = useAppSelector(state => state.govtScheme);
  const {selectedSchemeName} = entry;
  const isUpdate = !!entry.govtSchemeInstrumentId;
  const isChanged = isSchemeChanged(entry);
  const {save, isSaving} = useSaveAsset('scheme', {
    isUpdate,
    shouldRedirectToFp: route.params?.shouldRedirectToFp,
  });

  useOnMount(() => {
    const load = () => dispatch(getGovtSchemeList());
    // The list that the member's page has loaded will do.
    if (entry.govtSchemeList.length) quietly(load);
    else load();
    log('Track Instrument Channel PV', {instrument_updated});
  });
  useEffect(() => {
    if (!selectedSchemeName) return;
    const govt_scheme = getEventsName(selectedSchemeName);
    log('Update Manual Tracking PV', {instrument_type: 'Savings', instrument_updated, govt_scheme});
  }, [selectedSchemeName]);

  const send = isUpdate ? updateGovtScheme : submitGovtScheme;
  const Fields = (isPension(entry) && NpsForm) || (isCertificate(entry) && NscForm) || OtherGsForms;
  return (
    <AssetForm
      kind="scheme"
      title="Government Scheme Details"
      hasChanges={isUpdate && isChanged}
      button={{
        label: isUpdate ? 'Update' : 'Add Savings',
        testID: 'button-save-scheme',
        disabled: !isChanged || !isValidScheme(entry),
        isLoading: isSaving,
        onPress: () => save(() => dispatch(send(addSchemePayload(entry, currentOwner())))),
      }}
    >
      <SchemeField />
      {!!selectedSchemeName && <Fields />}
    </AssetForm>
  );
}
