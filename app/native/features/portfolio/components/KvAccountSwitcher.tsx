/*
 * Lets the user pick the account that the app works on, and keeps the pick in the user slice.
 * list() turns the members into pairs of account and member, and from these come the card or pill,
 * the options of the sheet and the marked option. A press on an option goes through choose(),
 * which writes to the store, and the component redraws from there. The selection is null for no
 * choice, an empty record for all investors, or an account. It lives no longer than the switcher
 * that is on screen.
 */
import dayjs from 'dayjs';
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import type {RadioOption} from '#/components/primary/vantile/choices/KvRadio';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight460,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import type {Member, ProductAccount} from '../user/userRecords';
import {userActions} from '../user/userSlice';
import {AccountBadge} from './AccountBadge';

type Props = {
  /** The type of the accounts to choose from, like "MF". */
  productType: string;
  /** Called after a choice. */
  onAccountSelect?: () => void;
  /** A small pill that lists each person once. */
  isLite?: boolean;
  /** Offers all investors at once. */
  showAll?: boolean;
  /**
   * Names the option in the sheet. When it is empty the option reads "All Investors" with the
   * count, as the closed pill or card does in either case.
   */
  showAllLabel?: string;
};

/**
 * The account gives the id, name and status, its owner the PAN, birth date and picture.
 */
type Entry = {account: ProductAccount; member: Member};

/**
 * No account may have this key: choose() finds no entry for it and stores the empty record
 * instead.
 */
const SELECT_ALL = 'select-all';

/** Chooses the account that the app works on, and forgets the choice when it is gone. */
export function KvAccountSwitcher({
  productType,
  onAccountSelect,
  isLite = false,
  showAll = false,
  showAllLabel = '',
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  const members = useAppSelector(getAllMembersSelector);
  const chosen = useAppSelector(({user}) => user.selectedProductAccount);

  // As an effect event it sees the props and members of the latest render without being a
  // dependency, so a change in them doesn't run the effect again. The small form leaves the store
  // alone here and waits for a press.
  const appear = useEffectEvent(() => {
    // Read anew: the switcher of a screen that closes at this moment has just forgotten its choice.
    const current = getState().user.selectedProductAccount;
    // An empty record stands for the choice of all investors, where that is offered.
    if (isLite || current?.id || (current && showAll)) return;
    // A primary member with two or more accounts is searched alone. With one account or none, the
    // first match among all members is taken.
    const primary = members.find(({is_primary}) => is_primary);
    const hasSeveral = primary?.product_accounts && primary.product_accounts.length > 1;
    const [first] = getProductAccounts(productType, hasSeveral ? [primary] : members);
    if (first) dispatch(userActions.setSelectedProductAccount(first));
  });
  // Runs when the switcher mounts, so the members have to be in the store by then for a first
  // account to be found.
  useEffect(() => {
    appear();
    return () => {
      dispatch(userActions.invalidateCurrentInvestor());
    };
  }, [dispatch]);

  const entries = list(members, productType, isLite);
  // Looks for the very account first. If it isn't listed, say because it is of another product
  // type, the first entry of the same member is marked. If that fails too, the switcher shows all
  // investors.
  const selected =
    entries.find(({account}) => account.id === chosen?.id) ??
    entries.find(({member}) => member.id === chosen?.member_id);
  // Counts the listed accounts, not the people: one person with two accounts adds two.
  const everybody = `All Investors (${entries.length})`;

  // In the full form an account whose registration isn't finished is listed but can't be chosen.
  // The small form doesn't look at the status.
  const options: RadioOption[] = entries.map(entry => ({
    key: entry.account.id,
    testID: entry.member.id,
    disabled: !isLite && entry.account.registration_status !== 'activated',
    label: () => <Investor entry={entry} isLite={isLite} />,
  }));
  // Put in after the mapping, so that it comes first and isn't part of the count.
  if (showAll)
    options.unshift({
      key: SELECT_ALL,
      label: () => (
        <View style={styles.option}>
          <KvSize16Weight520 truncate={1}>{showAllLabel || everybody}</KvSize16Weight520>
        </View>
      ),
    });

  // The store is written before onAccountSelect runs, so a handler that reads the store finds the
  // new choice.
  function choose({key}: RadioOption) {
    const entry = entries.find(({account}) => account.id === key);
    dispatch(userActions.setSelectedProductAccount(entry?.account ?? {}));
    onAccountSelect?.();
    setIsOpen(false);
  }

  // The pill needs at least two entries, as with one there is nothing to choose, while the card
  // also serves to show a single investor. Without entries neither is drawn, and so nothing can
  // open the sheet.
  return (
    <>
      {isLite
        ? entries.length > 1 && (
            <View style={styles.liteRow}>
              <KvPressable
                role="button"
                aria-haspopup="dialog"
                onPress={() => setIsOpen(true)}
                style={styles.pill}
              >
                <View style={atomicStyles.flexShrinkOne}>
                  <KvSize16Weight460 color={TypographyColors.bold} truncate={1}>
                    {selected ? capitalizeWords(selected.account.name) : everybody}
                  </KvSize16Weight460>
                </View>
                <ChevronDown width={16} height={16} />
              </KvPressable>
            </View>
          )
        : entries.length > 0 && (
            <Chosen entry={selected} everybody={everybody} onPress={() => setIsOpen(true)} />
          )}
      <KvActionSheet
        open={isOpen}
        onClose={() => setIsOpen(false)}
        headerText="Select an investor"
        footer={{text: 'Cancel', buttonVariant: 'secondary', onPress: () => setIsOpen(false)}}
      >
        <KvRadioGroup
          options={options}
          selectedOption={selected ? {key: selected.account.id} : showAll ? {key: SELECT_ALL} : null}
          onClickHandler={choose}
        />
      </KvActionSheet>
    </>
  );
}

/**
 * The entries to choose from. With one entry per person, members of the same PAN count once, and of those without one only
 * minors.
 */
function list(members: Member[], productType: string, isOnePerPerson: boolean): Entry[] {
  // Fetched once for all members and matched to their owners below, so the entries follow the
  // order of the members.
  const accounts = getProductAccounts(productType, members);
  const listed = new Set<string>();
  return members.flatMap(member => {
    const {pan_hash: pan, date_of_birth: birth} = member;
    // A missing birth date counts as a minor's. From the 18th birthday on, a member is no longer
    // one.
    const isMinor = !birth || dayjs().diff(birth, 'year', true) < 18;
    // With PANs 1, 1, none (born 1980) and none (born today), the first and the last member stay:
    // the second repeats a PAN, and the third is an adult without one.
    if (isOnePerPerson && (pan ? listed.has(pan) : !isMinor)) return [];
    const own = accounts.filter(({member_id}) => member_id === member.id);
    // A PAN is noted once it has brought an account of this type. Noted earlier, a member without
    // such accounts would hide a later one with the same PAN who has some.
    if (pan && own.length > 0) listed.add(pan);
    // Several accounts of the member are all kept, in the small form too, because the PAN check is
    // made per member and not per account.
    return own.map(account => ({account, member}));
  });
}

/**
 * The picture belongs to the member, but the name to the account, so two accounts of one member
 * can differ in their initials.
 */
const Avatar = ({entry: {account, member}}: {entry: Entry}) => (
  <KvAvatar size={44} imageSrc={member.profile_image} displayName={account.name ?? ''} />
);

const Investor = ({entry, isLite}: {entry: Entry; isLite: boolean}) => (
  <View style={styles.option}>
    <Avatar entry={entry} />
    <View style={[atomicStyles.flexShrinkOne, atomicStyles.mr6, isLite && atomicStyles.mt14]}>
      <KvSize16Weight520 truncate={1}>{capitalizeWords(entry.account.name)}</KvSize16Weight520>
      {!isLite && <Details entry={entry} />}
    </View>
  </View>
);

const Details = ({entry}: {entry: Entry}) => (
  <>
    <View style={[atomicStyles.alignSelfStart, atomicStyles.my6]}>
      <AccountBadge memberId={entry.member.id} accountId={entry.account.id} />
    </View>
    <KvSize15Weight440 color={TypographyColors.weak}>Investment Account</KvSize15Weight440>
  </>
);

/**
 * Without an entry the card stands for all investors and has no avatar, badge or test ID.
 */
type ChosenProps = {entry?: Entry; everybody: string; onPress: () => void};

const Chosen = ({entry, everybody, onPress}: ChosenProps) => (
  <>
    <View style={[atomicStyles.mx8, atomicStyles.mb12]}>
      <KvSize15Weight520 color={TypographyColors.base}>Investor</KvSize15Weight520>
    </View>
    <KvPressable
      role="button"
      aria-haspopup="dialog"
      testID={entry?.member.id}
      onPress={onPress}
      style={styles.card}
    >
      {entry && (
        <View style={atomicStyles.pr10}>
          <Avatar entry={entry} />
        </View>
      )}
      <View style={[atomicStyles.flexOne, atomicStyles.mr40]}>
        <KvSize16Weight520 truncate={1}>
          {entry ? capitalizeWords(entry.account.name) : everybody}
        </KvSize16Weight520>
        {entry && <Details entry={entry} />}
      </View>
      <ChevronDown width={16} height={16} />
    </KvPressable>
  </>
);

/**
 * Views in React Native don't shrink unless told to. The pill has to, so that a long name is cut
 * short and the arrow beside it stays in the row.
 */
const styles = StyleSheet.create({
  option: {flexDirection: 'row', gap: 10, marginRight: 40},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 13,
    backgroundColor: baseColors.white,
  },
  liteRow: {flex: 1, flexDirection: 'row', alignItems: 'flex-end', marginTop: -16},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    borderRadius: 13,
    backgroundColor: baseColors.white,
    paddingHorizontal: 16,
    paddingVertical: 14,
  },
});
