import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/KvRadioGroup';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {PickListTags} from '../components/FormTags';
import {PersonProofCard} from '../components/PersonProofCard';
import {SignupLayout} from '../components/SignupLayout';
import {AGE_PROOF_TYPE, DISPLAY_FIVE_TAGS, KIND, PICKLIST_KIND} from '../constants';
import {toCode, toLabel} from '../pickLists';
import {getRegistrationData} from '../readers';
import {usePersonProof} from '../usePersonProof';

const {GENDER} = PICKLIST_KIND;

/** Asks for a minor's gender and a proof of age. */
export function MinorDetails() {
  const {isReady, isLoading, handIn} = usePersonProof();
  const [gender, setGender] = useState(() => toLabel(GENDER, getRegistrationData(KIND.MEMBER)?.gender));
  const [proof, setProof] = useState(AGE_PROOF_TYPE[0]);
  return (
    <SignupLayout
      title="Minor details"
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-minor-details',
          isLoading,
          disabled: !gender || !isReady,
          onPress: () =>
            handIn(proof?.key ?? KIND.BIRTH_CERTIFICATE, 'Add Minor details', {
              gender: toCode(GENDER, gender),
            }),
        },
      ]}
    >
      <View style={atomicStyles.px8}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          Add and verify your minor details.
        </KvSize15Weight440>
      </View>
      <PickListTags
        tagTitle="Gender"
        testID="tag-gender"
        kind={GENDER}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={gender}
        onPress={setGender}
      />
      <View style={atomicStyles.mt16}>
        <KvRadioGroup
          headerText="Age proof"
          options={AGE_PROOF_TYPE}
          selectedOption={proof}
          onClickHandler={setProof}
        />
      </View>
      <PersonProofCard
        title="Age Proof"
        instruction="Please upload a clear scanned copy of the minor's aadhar card or birth certificate."
      />
    </SignupLayout>
  );
}
