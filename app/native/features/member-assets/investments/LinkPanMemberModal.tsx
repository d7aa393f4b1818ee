import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {CTA_ADD, CTA_UPDATE} from '#/domain/accountConstants';
import {getAllMembersSelector} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {addMemberEvents} from '#/features/external-assets/events';
import {externalInvestmentActions} from '#/features/external-assets/externalInvestmentSlice';
import {resumeImport, savePan} from '#/features/external-assets/savePan';
import {useWealth} from '#/features/portfolio/hooks';
import type {Member} from '#/features/portfolio/user/userRecords';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {callPickList} from '#/features/registration/slice';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {panChoices} from './panChoices';

type Props = {
  title: string;
  description: string;
  cardIcon: ReactNode;
  secondaryHeader?: string;
  secondaryDescription?: string;
  ctaTxt: string;
  panNumber?: string;
};

/** Asks who a PAN belongs to, if nobody in the family has it. */
export function LinkPanMemberModal({
  title,
  description,
  cardIcon,
  secondaryHeader,
  secondaryDescription,
  ctaTxt,
  panNumber = '',
}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const members = useAppSelector(getAllMembersSelector);
  const choices = useRead(() => panChoices(members));
  const [pickedKey, setPickedKey] = useState('');
  const [refusal, setRefusal] = useState('');
  const chosen = choices.length === 1 ? choices[0] : choices.find(({key}) => key === pickedKey);

  // For the next screen, which loads it again if it is missing.
  useOnMount(() => void quietly(() => dispatch(callPickList())));

  const close = () => dispatch(externalInvestmentActions.setIsLinKPanEnabled(false));

  function setUpProfile(params: ReactNavigation.RootParamList['setup_profile']) {
    addMemberEvents.addMember.onClick('Member PAN Assignment PV');
    close();
    dispatch(externalInvestmentActions.setNewPanNumber(panNumber));
    navigation.navigate('setup_profile', params);
  }

  async function givePan(memberId: string, dateOfBirth: string, isCurrent: IsCurrent) {
    const owner = {pan: panNumber, memberId, dateOfBirth};
    const failure = await savePan(owner, 'mf central');
    if (!isCurrent()) return;
    setRefusal(failure);
    // The import only starts once MF Central has sent its one-time password and the investor has entered it.
    if (failure || !(await resumeImport(owner, isCurrent))) return;
    close();
    navigation.navigate('add_mf', {type: 'new'});
  }

  const [confirm, isBusy] = useOnePress(async (isCurrent, {id: memberId, date_of_birth}: Member) => {
    if (date_of_birth) await withLoader(givePan(memberId, date_of_birth, isCurrent), 'Fetching your details');
    else setUpProfile({type: CTA_UPDATE, memberId});
  });

  return (
    <View style={[atomicStyles.px12, atomicStyles.gap12]}>
      <View
        style={[
          atomicStyles.flexRowVerticalCenter,
          atomicStyles.bgGray50,
          atomicStyles.br14,
          atomicStyles.pa16,
          atomicStyles.gap12,
        ]}
      >
        <View style={[atomicStyles.flexOne, atomicStyles.gap6]}>
          <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {description}
          </KvSize15Weight440>
        </View>
        {cardIcon}
      </View>
      <View style={[atomicStyles.px8, atomicStyles.py8, atomicStyles.gap6]}>
        <KvSize16Weight520>{secondaryHeader}</KvSize16Weight520>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {secondaryDescription}
        </KvSize15Weight440>
      </View>
      {choices.length > 0 && (
        <KvRadioGroup
          showBorder
          options={choices.map(({key, member}) => ({key, label: <MemberLabel member={member} />}))}
          selectedOption={chosen}
          onClickHandler={({key}) => setPickedKey(key)}
        />
      )}
      {!!refusal && <InputInfo message={refusal} />}
      <KvButton
        variant="tertiaryLight"
        testID="button-add-new-member"
        onPress={() => setUpProfile({type: CTA_ADD})}
      >
        Add New Member
      </KvButton>
      {choices.length > 0 && (
        <KvButton
          testID="button-link-pan"
          disabled={!chosen}
          isLoading={isBusy}
          onPress={() => chosen && confirm(chosen.member)}
        >
          {ctaTxt}
        </KvButton>
      )}
    </View>
  );
}

function MemberLabel({member}: {member: Member}) {
  const funds = useWealth({member_id: member.id, product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  const name = capitalizeWords(member.display_name);
  return (
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
      <KvAvatar size={44} imageSrc={member.profile_image} displayName={name} />
      <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
        <KvSize16Weight520 truncate={1}>{name}</KvSize16Weight520>
        <KvSize14Weight440 color={TypographyColors.weak}>
          {'Current Value \u00a0'}
          <SAmount isHumanizedAmount>{funds.current_value}</SAmount>
        </KvSize14Weight440>
      </View>
    </View>
  );
}
