import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {TagsGroup} from '#/components/primary/vantile/choices/TagsGroup';
import {dismissKeyboard} from '#/platform/keyboard';
import {useRead} from '#/state/store';
import {getFilteredPickList} from '../readers';
import {MissingChoices} from './MissingChoices';

type Props = Omit<ComponentProps<typeof TagsGroup>, 'tagsData' | 'radioOptionList' | 'onPress'> & {
  tagTitle: string;
  labels: string[];
  onPress: (label: string) => void;
  viewID?: string;
};

/** One question of a form, answered by a tag. */
export const FormTags = ({labels, onPress, viewID, ...tags}: Props) => (
  <View testID={viewID} style={styles.question}>
    <TagsGroup
      title={tags.tagTitle}
      // The labels stand as they are given.
      shouldTransform={false}
      {...tags}
      tagsData={labels}
      radioOptionList={labels.map(label => ({key: label, label}))}
      onPress={label => {
        dismissKeyboard();
        onPress(label);
      }}
    />
  </View>
);

// Gives a question the same room as a field.
const styles = StyleSheet.create({question: {marginTop: -16, marginBottom: 12}});

type PickListProps = Omit<Props, 'labels'> & {
  /** Which of the service's lists to choose from. */
  kind: string;
  /** Labels that can't be chosen here. */
  without?: string[];
};

const NONE: never[] = [];

export function PickListTags({kind, without = NONE, ...tags}: PickListProps) {
  const items = useRead(() => getFilteredPickList(kind)) ?? NONE;
  return (
    <>
      <FormTags {...tags} labels={items.map(({label}) => label).filter(label => !without.includes(label))} />
      <MissingChoices />
    </>
  );
}
