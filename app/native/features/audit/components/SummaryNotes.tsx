/*
 * Lists the notes on value and tax and, if `asksConsent` is set, adds the consent sentence with a
 * link to the full list. The link only sets the local `isOpen`, which opens a sheet with the
 * consents and a button to the terms. Both lists are drawn by `Starred`. Nothing is recorded here:
 * the sentence ties the consent to the confirm button, which is drawn elsewhere.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {openExternalLink} from '#/services/analytics/urls';
import {AppConfig} from '#/services/config';
import {NoteSheet} from './NoteSheet';
import {TextLink} from './TextLink';

const NOTES = [
  'The above mentioned details may vary based on the NAV value at the time of execution of the orders.',
  'Tax is calculated based on capital gains. Tax is not deducted at source and must be declared while filing returns.',
];

/**
 * These describe what confirming sets off, so they have to stay in step with what the order really
 * does: the switch first, then the withdrawal and reinvestment without another question.
 */
const CONSENTS = [
  'I agree to allow Kovantra to place a switch out on my behalf.',
  'I allow Kovantra to switch my direct plans, if any, to regular plans.',
  'I agree to allow Kovantra to automatically place my withdrawal and reinvestment request once the switch is successful.',
];

/** The small print under the summary. */
export function SummaryNotes({asksConsent}: {asksConsent: boolean}) {
  // The sheet is mounted even if no consent is asked for, but only the consent link opens it.
  const [isOpen, setIsOpen] = useState(false);
  const openTerms = () => openExternalLink(`${AppConfig.ORRINDALE_DOMAIN}/pages/terms-of-use`);
  return (
    <View style={[atomicStyles.py12, atomicStyles.gap12]}>
      <Starred texts={NOTES} />
      {asksConsent && (
        <View style={[atomicStyles.px8, atomicStyles.pt8, atomicStyles.gap4]}>
          <Remark>
            By clicking on Confirm Recommended Actions, I give my consent for all these transactions.
          </Remark>
          <TextLink testID="open-consent-bottom" onPress={() => setIsOpen(true)}>
            View all consents
          </TextLink>
        </View>
      )}
      <NoteSheet
        open={isOpen}
        onDismiss={() => setIsOpen(false)}
        title="Consents"
        isCentred
        footer={
          <KvFooterButton
            buttonActions={[
              {label: 'See Terms and Conditions', variant: 'tertiaryLight', onPress: openTerms},
            ]}
          />
        }
      >
        <Starred texts={CONSENTS} />
      </NoteSheet>
    </View>
  );
}

/**
 * The text is also the React key, so a list mustn't contain the same sentence twice. The star has
 * a View of its own, which keeps wrapped lines beside it and not under it.
 */
const Starred = ({texts}: {texts: string[]}) =>
  texts.map(text => (
    <View key={text} style={[atomicStyles.flexRow, atomicStyles.px8, atomicStyles.gap6]}>
      <View>
        <Remark>*</Remark>
      </View>
      <Remark>{text}</Remark>
    </View>
  ));
