import {View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '../atomicStyles';
import {KvFooterButton} from '../buttons/KvFooterButton';
import {KvRadioGroup, type RadioOption} from '../choices/KvRadioGroup';
import {KvSearchEmptyState} from '../inputs/KvSearchEmptyState';
import {KvSearchInput} from '../inputs/KvSearchInput';
import {KvBottomSheet} from '../sheets/KvBottomSheet';
import {KvSize16Weight520} from '../typography';

type Props<Option> = {
  open: boolean;
  /** Called after every closing. */
  onClose: () => void;
  title: string;
  options: Option[];
  selectedKey?: string | number | null;
  onPick: (option: Option) => void;
  listHeading?: string;
  /** A box above the list; `empty` is what stands there when nothing is found. */
  search?: {placeholder: string; onSearch: (text: string) => void; empty: [label: string, subLabel: string]};
  /** Without it the sheet has no button. */
  onContinue?: () => void;
  canContinue?: boolean;
  sheetID?: string;
};

/** The list behind a form's dropdown. */
export function ChoiceSheet<Option extends RadioOption>({
  open,
  onClose,
  title,
  options,
  selectedKey,
  onPick,
  listHeading,
  search,
  onContinue,
  canContinue = true,
  sheetID,
}: Props<Option>) {
  const header = (
    <View style={[atomicStyles.px12, !search && atomicStyles.pb16, atomicStyles.gap16]}>
      <View accessible role="heading">
        <KvSize16Weight520 isParagraph textAlign="center">
          {title}
        </KvSize16Weight520>
      </View>
      {search && (
        <KvSearchInput
          placeholder={search.placeholder}
          getFilterData={search.onSearch}
          testID="choice-search"
        />
      )}
    </View>
  );
  const button = onContinue && (
    <KvFooterButton
      customStyle={[atomicStyles.px12, atomicStyles.pt12]}
      buttonActions={[
        {label: 'Continue', testID: 'button-continue', disabled: !canContinue, onPress: onContinue},
      ]}
    />
  );
  return (
    <KvBottomSheet
      open={open}
      onDismiss={() => {
        // The next opening starts with an empty box.
        search?.onSearch('');
        onClose();
      }}
      testID={sheetID}
      label={title}
      header={header}
      footer={{component: button}}
      hasFullHeight={!!search}
    >
      <View style={atomicStyles.px12}>
        {search && options.length === 0 ? (
          <KvSearchEmptyState
            icon={imageAssets.notFound}
            label={search.empty[0]}
            subLabel={search.empty[1]}
          />
        ) : (
          <KvRadioGroup
            showBorder
            headerText={listHeading}
            options={options}
            selectedOption={{key: selectedKey ?? undefined}}
            onClickHandler={onPick}
          />
        )}
      </View>
    </KvBottomSheet>
  );
}
