import type {ReactNode} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {Info} from '#/components/icons/Info';
import {UploadFileIcon} from '#/components/icons/UploadFileIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {InstrumentCard} from '#/components/primary/vantile/cards/InstrumentCard';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {
  KvSize15Weight460,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {Upload} from '../hooks/useDocumentUpload';
import type {TransferDocument} from '../texts';

type Props = {
  document: TransferDocument;
  upload: Upload;
  email: string | undefined;
  onUpload: () => void;
  onHelp: () => void;
  /** Shown below the card while there is no message. */
  children?: ReactNode;
};

export function DocumentSection({document, upload, email, onUpload, onHelp, children}: Props) {
  const {id, title, description, ctaLabel} = document;
  return (
    <View style={a.mt32}>
      <View style={[a.flexRowVerticalCenter, a.px8, a.mb12, a.gap8]}>
        <KvSize16Weight520 color={TypographyColors.bold}>{title}</KvSize16Weight520>
        <KvPressable
          role="button"
          aria-label={`About the ${title}`}
          testID={`${id}-info-button`}
          hitSlop={14}
          onPress={onHelp}
        >
          <Info />
        </KvPressable>
      </View>
      <InstrumentCard
        description={
          upload.fileName ? (
            <ChosenFile {...upload} />
          ) : (
            description.replace(' to <email_id>', () => (email ? ` to ${email}` : ''))
          )
        }
        ctaTxt={upload.fileName ? 'Browse file' : ctaLabel}
        ctaClick={onUpload}
        testID={`${id}-upload-button`}
      />
      {upload.message ? <InputInfo message={upload.message} /> : children}
    </View>
  );
}

const ChosenFile = ({fileName, stage}: Upload) => (
  <View style={[a.flexRowVerticalCenter, a.mb16, a.gap12]}>
    <UploadFileIcon />
    <View style={a.flexOne}>
      <KvSize15Weight460 isParagraph truncate={2} color={TypographyColors.bold}>
        {fileName}
      </KvSize15Weight460>
    </View>
    {stage === 'running' && <ActivityIndicator size="small" color={baseColors.gray_900} />}
  </View>
);
