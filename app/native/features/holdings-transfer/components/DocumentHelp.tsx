import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {PAN_CARD} from '#/domain/accountConstants';
import type {TransferDocument} from '../texts';

const helpFor = (id: TransferDocument['id'], email: string | undefined) =>
  id === PAN_CARD
    ? {
        title: 'PAN card',
        paragraphs: [
          'Make a photocopy of your PAN card, sign it, and upload it as a PDF/PNG/JPG, just like the sample shown below.',
        ],
        sample: imageAssets.panCardSample,
      }
    : {
        title: 'Transfer form(s)',
        paragraphs: [
          `You would've received the transfer form(s) via email${email ? ` to ${email}` : ''}.`,
          'Print the forms, sign them, and upload them as a single ZIP file.',
        ],
        sample: imageAssets.transferFormSample,
      };

/** Explains how to prepare a document, with a sample. */
export function DocumentHelp({id, email}: {id: TransferDocument['id']; email: string | undefined}) {
  const {title, paragraphs, sample} = helpFor(id, email);
  return (
    <View style={[a.px20, a.pt8, a.pb32, a.gap12]}>
      <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      {paragraphs.map(text => (
        <KvSize15Weight440 key={text} isParagraph color={TypographyColors.weak}>
          {text}
        </KvSize15Weight440>
      ))}
      <Image source={sample} resizeMode="contain" style={styles.sample} />
    </View>
  );
}

const styles = StyleSheet.create({sample: {width: '100%', height: 220, marginTop: 8}});
