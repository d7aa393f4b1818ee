import {type ReactNode, useEffect, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {DELAY_LARGE_DATA_LOAD, MAX_RADIO_OPTIONS_IN_TAG} from '../constants';
import {KvSearchInput} from '../inputs/KvSearchInput';
import {KvBottomSheet} from '../sheets/KvBottomSheet';
import {KvSize15Weight520, TypographyColors} from '../typography';
import {KvRadioGroup, type RadioOption} from './KvRadioGroup';
import {KvTag} from './KvTag';

type TagOption = Omit<RadioOption, 'label'> & {label: string};

type Props = {
  tagsData?: string[];
  /** The same choices, for the sheet. */
  radioOptionList?: TagOption[];
  /** More choices than this wait in the sheet behind "Others". */
  noOfTagsToBeDisplayed?: number;
  selectedTag?: string;
  onPress?: (text: string) => void;
  tagTitle?: string;
  /** The sheet's heading. */
  title?: string;
  isSearchBoxEnable?: boolean;
  searchLabel?: string;
  testID?: string;
  shouldTransform?: boolean;
  isDisabled?: boolean;
  tagBorderStyle?: StyleProp<ViewStyle>;
};

const NONE: never[] = [];

export function TagsGroup({
  tagsData = NONE,
  radioOptionList = NONE,
  noOfTagsToBeDisplayed,
  selectedTag = '',
  onPress,
  tagTitle,
  title,
  isSearchBoxEnable = false,
  searchLabel = '',
  testID = '',
  shouldTransform,
  isDisabled = false,
  tagBorderStyle,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [query, setQuery] = useState<string>();
  const shownCount = noOfTagsToBeDisplayed ?? tagsData.length;
  const isComplete = useLater(isOpen, radioOptionList);

  function choose(text: string) {
    if (!isDisabled && text !== selectedTag) onPress?.(text);
  }

  function close() {
    setIsOpen(false);
    setQuery(undefined);
  }

  const found: TagOption[] =
    query === undefined
      ? radioOptionList.slice(0, isComplete ? undefined : MAX_RADIO_OPTIONS_IN_TAG)
      : tagsData
          .filter(text => text.toLowerCase().includes(query.toLowerCase()))
          .map(text => ({key: text, label: text}));

  return (
    <View>
      <View style={[atomicStyles.mt16, atomicStyles.mb6, atomicStyles.ml8]}>
        <KvSize15Weight520 color={TypographyColors.base} isParagraph>
          {tagTitle}
        </KvSize15Weight520>
      </View>
      <View style={[styles.tagsGap, atomicStyles.my8]}>
        {visibleTags(tagsData, shownCount, selectedTag).map((text, index) => (
          <View key={text} style={tagBorderStyle}>
            <KvTag
              variant="light"
              tagCustomStyles={styles.tagsGroupContainer}
              isSingleSelect
              isSelected={text === selectedTag}
              shouldTransform={shouldTransform}
              testID={`${testID}-${index}`}
              onPress={() => choose(text)}
            >
              {text}
            </KvTag>
          </View>
        ))}
        {tagsData.length > shownCount && (
          <KvTag
            variant="light"
            tagCustomStyles={styles.tagsGroupContainer}
            isSingleSelect
            onPress={() => setIsOpen(true)}
          >
            Others
          </KvTag>
        )}
      </View>
      <KvBottomSheet
        open={isOpen}
        onDismiss={close}
        header={
          isSearchBoxEnable && (
            <View style={[atomicStyles.pt12, atomicStyles.px12]}>
              <SheetTitle>{title}</SheetTitle>
              <KvSearchInput testID="search-box-input" placeholder={searchLabel} getFilterData={setQuery} />
            </View>
          )
        }
      >
        <View style={atomicStyles.px12}>
          {!isSearchBoxEnable && <SheetTitle>{title}</SheetTitle>}
          <KvRadioGroup
            options={found}
            selectedOption={{key: selectedTag}}
            onClickHandler={option => {
              choose(option.label);
              close();
            }}
            showBorder
          />
        </View>
        {found.length === 0 && (
          <View style={atomicStyles.pb10}>
            <KvSize15Weight520 color={TypographyColors.weak} textAlign="center">
              No results found
            </KvSize15Weight520>
          </View>
        )}
      </KvBottomSheet>
    </View>
  );
}

const SheetTitle = ({children}: {children: ReactNode}) => (
  <View style={[atomicStyles.px4, atomicStyles.pb20]}>
    <KvSize15Weight520 color={TypographyColors.bold} textAlign="center">
      {children}
    </KvSize15Weight520>
  </View>
);

/** The first choices; a chosen one that isn't among them takes the last place. */
function visibleTags(tags: string[], count: number, selected: string) {
  const visible = tags.slice(0, count);
  return selected === '' || visible.includes(selected) ? visible : [...visible.slice(0, -1), selected];
}

/** Drawing a long list would hold the sheet up, so the whole list follows once the sheet is open. */
function useLater(isOpen: boolean, list: unknown[]) {
  const [complete, setComplete] = useState<unknown[]>();
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setComplete(list), DELAY_LARGE_DATA_LOAD);
    return () => {
      clearTimeout(timer);
      setComplete(undefined);
    };
  }, [isOpen, list]);
  return complete === list;
}

const styles = StyleSheet.create({
  tagsGap: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, columnGap: 8},
  tagsGroupContainer: {paddingHorizontal: 11},
});
