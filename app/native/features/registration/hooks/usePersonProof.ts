import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {signupBackNavigation} from '../backNavigation';
import {handInProof, UPLOAD_FAILED} from '../proofs';
import {guardMember} from '../readers';
import {getFileExtension} from '../requests';
import {signUpActions} from '../slice';
import {useNextStep} from './useNextStep';
import {useSignupBack} from './useSignupBack';
import {useWrite} from './useWrite';

/** The document about a person that two screens ask for, and its way to the service. Going back drops it. */
export function usePersonProof() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const {
    uploadedDobFile: file,
    uploadedDobFileError: error,
    isLoading,
  } = useAppSelector(({signUp}) => signUp);

  useSignupBack({
    onBack() {
      dispatch(signUpActions.handleDobFileChange({}));
      signupBackNavigation(navigation);
    },
  });

  async function handIn(documentType: string, context: string, member?: object) {
    const extension = getFileExtension(file.fileName ?? '');
    const isSameMember = guardMember();
    try {
      if (await handInProof({file, extension, documentType, context, member, write})) openNextStep();
    } catch {
      if (isSameMember()) dispatch(signUpActions.handleDobFileUploadError(UPLOAD_FAILED));
    }
  }

  return {isReady: Boolean(file.fileName) && error === '', isLoading, handIn};
}
