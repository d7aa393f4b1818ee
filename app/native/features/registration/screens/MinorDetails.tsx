/*
 * Lets the user pick a minor's gender and the kind of age proof, and hands both to usePersonProof,
 * which says when handing in is possible and whether it is under way. The gender is held here as
 * its label and becomes a code again only when Continue is pressed.
 */
import {useState} from 'react';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {PickListTags} from '../components/FormTags';
import {PersonProofCard} from '../components/PersonProofCard';
import {SignupLayout} from '../components/SignupLayout';
import {AGE_PROOF_TYPE, DISPLAY_FIVE_TAGS, KIND, PICKLIST_KIND} from '../constants';
import {usePersonProof} from '../hooks/usePersonProof';
import {toCode, toLabel} from '../pickLists';
import {getRegistrationData} from '../readers';

const {GENDER} = PICKLIST_KIND;

/** Asks for a minor's gender and a proof of age. */
export function MinorDetails() {
  const {isReady, isLoading, handIn} = usePersonProof();
  // The saved code is turned into a label once, on the first render; later picks replace it
  // through the tags. Without a label Continue stays disabled.
  const [gender, setGender] = useState(() => toLabel(GENDER, getRegistrationData(KIND.MEMBER)?.gender));
  // The first proof type is chosen from the start, so the user can go on without touching the
  // radio group.
  const [proof, setProof] = useState(AGE_PROOF_TYPE[0]);
  return (
    <SignupLayout
      title="Minor details"
      intro="Add and verify your minor details."
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-minor-details',
          isLoading,
          disabled: !gender || !isReady,
          // Should no proof be selected, the key of the birth certificate is sent.
          onPress: () =>
            handIn(proof?.key ?? KIND.BIRTH_CERTIFICATE, 'Add Minor details', {
              gender: toCode(GENDER, gender),
            }),
        },
      ]}
    >
      <PickListTags
        tagTitle="Gender"
        testID="tag-gender"
        kind={GENDER}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={gender}
        onPress={setGender}
      />
      <KvRadioGroup
        headerText="Age proof"
        options={AGE_PROOF_TYPE}
        selectedOption={proof}
        onClickHandler={setProof}
      />
      <PersonProofCard
        title="Age Proof"
        instruction="Please upload a clear scanned copy of the minor's aadhar card or birth certificate."
      />
    </SignupLayout>
  );
}
