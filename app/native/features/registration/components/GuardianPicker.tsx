import {useState} from 'react';
import {View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AvatarSizes, KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {capitalizeWords} from '#/domain/utilities';

export type Guardian = {id: string; displayName: string; profileImage: string; subText: string};

type Props = {
  guardians: Guardian[];
  chosen?: Guardian;
  onChoose: (memberId: string) => void;
};

/** The grown-up who acts for a minor. */
export function GuardianPicker({guardians, chosen, onChoose}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [first] = guardians;
  return (
    <View style={atomicStyles.mb20}>
      {chosen ? (
        <>
          <View style={[atomicStyles.mx8, atomicStyles.mb12]}>
            <KvSize15Weight520 color={TypographyColors.base}>Guardian</KvSize15Weight520>
          </View>
          <KvPressable
            role="button"
            aria-haspopup="dialog"
            onPress={() => setOpen(true)}
            style={[
              atomicStyles.flexRowVerticalCenter,
              atomicStyles.bgWhite,
              atomicStyles.cardRadius,
              atomicStyles.px16,
              atomicStyles.py12,
            ]}
          >
            <Person {...chosen} />
            <ChevronDown width={16} height={16} />
          </KvPressable>
        </>
      ) : (
        <KvDropdown
          label="Guardian"
          placeholder="Select a guardian"
          testID="dropdown-select-guardian"
          dropdownClick={() => {
            if (first) onChoose(first.id);
            setOpen(true);
          }}
        />
      )}
      <KvActionSheet
        open={isOpen}
        onClose={() => setOpen(false)}
        headerText="Select a Guardian"
        footer={{
          text: 'Cancel',
          buttonVariant: 'secondary',
          testID: 'button-cancel',
          onPress: () => setOpen(false),
        }}
      >
        <KvRadioGroup
          options={guardians.map(guardian => ({key: guardian.id, label: <Person {...guardian} />}))}
          selectedOption={{key: chosen?.id}}
          onClickHandler={({key}) => {
            onChoose(String(key));
            setOpen(false);
          }}
        />
      </KvActionSheet>
    </View>
  );
}

const Person = ({displayName, profileImage, subText}: Guardian) => (
  <View style={[atomicStyles.flexOne, atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <KvAvatar size={AvatarSizes.size_44} imageSrc={profileImage} displayName={displayName} />
    <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
      <KvSize16Weight520 isParagraph>{capitalizeWords(displayName)}</KvSize16Weight520>
      {!!subText && (
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {subText}
        </KvSize14Weight440>
      )}
    </View>
  </View>
);
