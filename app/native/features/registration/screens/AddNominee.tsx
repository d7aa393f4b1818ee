import {useFocusEffect} from '@react-navigation/native';
import {useLayoutEffect, useState} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {noTitle} from '#/components/primary/vantile/layout/headerTitles';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {useStackNavigation} from '#/state/hooks';
import {asPress} from '#/state/presses';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {NomineeDetails} from '../components/NomineeDetails';
import {UpdateOrDeleteModal} from '../components/UpdateOrDeleteModal';
import {
  MAX_ALLOWED_NOMINEE,
  MAX_ALLOWED_PERCENTAGE_ALLOCATION,
  MAX_NOMINEE_DECLARE,
  THREE_NOMINEE_PERCENTAGE_ALLOCATION,
} from '../constants';
import {useBackToBank} from '../hooks/useBackToBank';
import {useNomineeSave} from '../hooks/useNomineeSave';
import {useTyped} from '../hooks/useTyped';
import type {NomineeEntry} from '../records';
import {nomineeDetailCondition, setSignUpMandateUserProperty} from '../requests';
import {signUpActions} from '../slice';

const ACTIONS = [
  {title: 'Edit Nominee', action: 'UPDATE'},
  {title: 'Delete Nominee', action: 'DELETE'},
];

const logOpening = () => {
  registrationEvents.addNominee.onLoad('Add Nominee PV');
  setSignUpMandateUserProperty();
};

/** Names who inherits the investments: a list, in whose place the form for one nominee opens. */
export function AddNominee({navigation}: ScreenProps<'add_nominee'>) {
  const isEmpty = useAppSelector(({signUp}) => signUp.nomineeList.length === 0);
  const [form, setForm] = useState<{nominee?: NomineeEntry}>();
  // Not kept under the screen's name, which is forgotten after saving: like the list, it stays.
  const [isInStatement, setInStatement] = useTyped('statement switch', () => false);
  useFocusEffect(logOpening);

  const isFormOpen = form !== undefined;
  useLayoutEffect(() => {
    const isWhite = isEmpty && !isFormOpen;
    // The form for one nominee has put a title into the header, which is removed here.
    navigation.setOptions({headerTitle: noTitle, headerBackground: isWhite ? () => <KvHeader /> : undefined});
  }, [navigation, isEmpty, isFormOpen]);

  if (form) return <NomineeDetails historyNominee={form.nominee} onDismiss={() => setForm(undefined)} />;
  return (
    <NomineeList
      isInStatement={isInStatement}
      onInStatement={setInStatement}
      onOpenForm={nominee => setForm({nominee})}
    />
  );
}

type Props = {
  isInStatement: boolean;
  onInStatement: (isInStatement: boolean) => void;
  /** With the nominee to change, or for a new one. */
  onOpenForm: (nominee?: NomineeEntry) => void;
};

function NomineeList({isInStatement, onInStatement, onOpenForm}: Props) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const {nomineeList: nominees, isLoading} = useAppSelector(({signUp}) => signUp);
  const [picked, setPicked] = useState<NomineeEntry>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const save = useNomineeSave();
  const isEmpty = nominees.length === 0;

  useBackToBank();

  function act({action}: {action: string}) {
    if (action === 'DELETE') return askToDelete();
    setSheetOpen(false);
    onOpenForm(picked);
  }

  function askToDelete() {
    registrationEvents.addNominee.onClick('Delete Nominee Details Click');
    KvAlert({
      title: 'Remove nominee?',
      message: 'The nominee will be deleted from your account. Do you want to continue?',
      rejectText: 'No',
      acceptText: 'Yes',
      handleAccept() {
        const place = nominees.findIndex(nominee => picked && nomineeDetailCondition(nominee, picked));
        dispatch(signUpActions.setNomineeDetails(nominees.filter((_, at) => at !== place)));
        setSheetOpen(false);
      },
    });
  }

  function submit() {
    const withShares = nominees.map((nominee, place) => ({
      ...nominee,
      percentageAllocation: calculateNomineePercentage(nominees.length, place),
    }));
    dispatch(signUpActions.setNomineeDetails(withShares));
    if (nominees.length === 1) save(isInStatement);
    else navigation.navigate('add_percentage_allocation', {showNomineeSOA: isInStatement});
  }

  return (
    <SContainerView notchAreabackground={isEmpty ? baseColors.white : baseColors.bg}>
      <ScrollView scrollEnabled={!isEmpty} contentContainerStyle={[atomicStyles.px12, atomicStyles.pb24]}>
        <View style={[atomicStyles.px8, atomicStyles.pt14, atomicStyles.pb24, atomicStyles.gap8]}>
          <View accessible role="heading">
            <KvSize25Weight600 isParagraph>Add a nominee</KvSize25Weight600>
          </View>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Add a nominee to inherit your investments. This is Mandatory
          </KvSize15Weight440>
        </View>
        {isEmpty ? (
          <Image source={imageAssets.addNominee} resizeMode="contain" style={styles.picture} />
        ) : (
          <>
            <DisplayCardList
              nominees={nominees}
              onPress={nominee => {
                setPicked(nominee);
                setSheetOpen(true);
              }}
              onAdd={() => onOpenForm()}
            />
            <View style={atomicStyles.pt16}>
              <SwitchCard
                testID="switch-show-nominee"
                label="Show Nominee on Statements"
                enabled={isInStatement}
                onToggle={onInStatement}
              />
            </View>
          </>
        )}
      </ScrollView>
      <View style={atomicStyles.mx12}>
        <KvFooterButton
          buttonActions={[
            isEmpty
              ? {label: 'Add Nominee', testID: 'button-add-nominee', onPress: () => onOpenForm()}
              : {
                  label: 'Continue',
                  testID: 'button-continue-nominee-details',
                  isLoading,
                  onPress: () => void asPress(async () => submit()),
                },
          ]}
        />
      </View>
      <UpdateOrDeleteModal
        openModal={isSheetOpen}
        header={picked?.fullName}
        actionItems={ACTIONS}
        handleCardClick={act}
        handleActionButton={() => setSheetOpen(false)}
      />
    </SContainerView>
  );
}

type ListProps = {
  nominees: NomineeEntry[];
  onPress: (nominee: NomineeEntry) => void;
  onAdd: () => void;
};

const DisplayCardList = ({nominees, onPress, onAdd}: ListProps) => (
  <View style={atomicStyles.gap12}>
    {nominees.map((nominee, place) => (
      <BaseStackCard
        // Two nominees may agree in everything.
        key={place}
        testID={`card-nominee-list-item-${place}`}
        item={{
          text: nominee.fullName,
          description: nominee.relationshipWithAccHolder,
          endIcon: <ChevronRight />,
        }}
        onClick={() => onPress(nominee)}
      />
    ))}
    {nominees.length < MAX_ALLOWED_NOMINEE && (
      <KvButton variant="tertiaryWhite" onPress={onAdd}>
        Add More Nominees
      </KvButton>
    )}
  </View>
);

/** Equal shares in whole per cent; of three nominees the first has what is left over. */
const calculateNomineePercentage = (count: number, place: number) =>
  count === MAX_NOMINEE_DECLARE
    ? THREE_NOMINEE_PERCENTAGE_ALLOCATION[place]
    : MAX_ALLOWED_PERCENTAGE_ALLOCATION / count;

const styles = StyleSheet.create({picture: {width: '100%', height: 240, marginTop: 40}});
