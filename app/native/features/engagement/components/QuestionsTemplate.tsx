import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getOptionIndex, type Question, type SelectedOption} from '../survey/survey';

type Props = {
  question: Question;
  selectedAnswer?: SelectedOption;
  onSelect: (answer: SelectedOption) => void;
  /** An answer to another question has opened it. */
  isFollowup?: boolean;
};

export function QuestionsTemplate({question, selectedAnswer, onSelect, isFollowup = false}: Props) {
  const {options} = question;
  useNextTitle(question.question);
  function select(key: string) {
    const chosen = options[getOptionIndex(options, key)];
    if (!chosen) return;
    const {follow_up, option_id, score, option} = chosen;
    onSelect({follow_up, option_id, score, option});
  }
  return (
    <>
      <View accessible role="heading" style={[atomicStyles.px8, atomicStyles.mb24]}>
        {isFollowup ? (
          <KvSize15Weight520 color={TypographyColors.base} isParagraph>
            {question.question}
          </KvSize15Weight520>
        ) : (
          <KvSize25Weight600 color={TypographyColors.high_contrast} isParagraph>
            {question.question}
          </KvSize25Weight600>
        )}
      </View>
      <KvRadioGroup
        options={options.map(({option_id, option}) => ({key: option_id, label: option}))}
        selectedOption={{key: selectedAnswer?.option_id}}
        onClickHandler={({key}) => select(key)}
      />
    </>
  );
}
