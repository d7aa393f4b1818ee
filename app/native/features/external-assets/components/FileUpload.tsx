import type {ReactNode} from 'react';
import {View} from 'react-native';
import {AddPlus} from '#/components/icons/AddPlus';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {shortenFileName} from '#/features/registration/proofs';
import {EXTERNAL_INVESTMENT} from '../importing/texts';
import {StatementFileRow} from './StatementFileRow';

type Props = {
  subHeading: string;
  /** Shown under the title. */
  introduction?: ReactNode;
  uploadFileText: string;
  fileName?: string;
  fileTypeText: string;
  /** Shown under the row that picks the file. */
  fileError?: string;
  uploadButtonTestID: string;
  handleFileSelect: () => void;
  /** The field for the file's password. */
  children: ReactNode;
  hasPassword: boolean;
  /** If true, going back asks for confirmation. */
  hasChanges: boolean;
  actionButtonText: string;
  actionButtonTestID: string;
  handleAction: () => void;
};

/** The page for one statement and the password that opens it. */
export function FileUpload({fileName, fileError, hasChanges, ...page}: Props) {
  const button = {
    label: page.actionButtonText,
    testID: page.actionButtonTestID,
    disabled: !fileName || !page.hasPassword,
    onPress: page.handleAction,
  };
  return (
    <AppLayout
      screenHeading={EXTERNAL_INVESTMENT}
      title={page.subHeading}
      keyboardAwareScrollView
      customNavigationOptions={{headerLeft: () => <OverRiddenBackButton showDiscardAlert={hasChanges} />}}
      footerSection={<KvFooterButton buttonActions={[button]} />}
    >
      {page.introduction}
      <View style={[atomicStyles.mt20, atomicStyles.mb20]}>
        <FieldHeading>{page.uploadFileText}</FieldHeading>
        {!!fileName && (
          <View style={[atomicStyles.bgWhite, atomicStyles.br13, atomicStyles.pa16, atomicStyles.mb12]}>
            <StatementFileRow title={shortenFileName(fileName)} caption={page.fileTypeText} />
          </View>
        )}
        <BaseStackCard
          testID={page.uploadButtonTestID}
          titleColor={TypographyColors.primary}
          item={{text: 'Browse File', startIcon: <AddPlus />, endIcon: <ChevronRight />}}
          onClick={page.handleFileSelect}
        />
        {!!fileError && <InputInfo message={fileError} />}
      </View>
      {page.children}
    </AppLayout>
  );
}
