import {View} from 'react-native';
import {FileIcon} from '#/components/icons/FileIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {showFilePopup} from '#/services/uploads';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {shortenFileName} from '../proofs';
import {getFileExtension} from '../requests';
import {signUpActions} from '../slice';
import {ProofFile} from './ProofFile';

type Props = {
  title: string;
  /** Shows until a document is chosen. */
  instruction: string;
  testID?: string;
};

/** Takes a document about the person: of age or of origin. */
export function PersonProofCard({title, instruction, testID}: Props) {
  const dispatch = useAppDispatch();
  const {fileName} = useAppSelector(({signUp}) => signUp.uploadedDobFile);
  const error = useAppSelector(({signUp}) => signUp.uploadedDobFileError);

  const browse = () =>
    showFilePopup(file => {
      dispatch(signUpActions.handleDobFileChange(file));
      if (!getFileExtension(file.fileName))
        dispatch(signUpActions.handleDobFileUploadError('Unsupported file format, Please try again.'));
    });

  return (
    <View>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius]}>
        <View style={atomicStyles.pa16}>
          {fileName ? (
            <ProofFile icon={<FileIcon />} title={title} note={shortenFileName(fileName)} />
          ) : (
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              {instruction}
            </KvSize15Weight440>
          )}
        </View>
        <KvPressable
          role="button"
          testID={testID}
          onPress={browse}
          style={[atomicStyles.dividerGray100, atomicStyles.py14]}
        >
          <KvSize16Weight520 isParagraph textAlign="center" color={TypographyColors.primary}>
            Browse File
          </KvSize16Weight520>
        </KvPressable>
      </View>
      {error !== '' && <InputInfo message={error} />}
    </View>
  );
}
