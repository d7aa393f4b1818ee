import {View} from 'react-native';
import {ArrowRight} from '#/components/icons/ArrowRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvIconButton} from '#/components/primary/vantile/buttons/KvIconButton';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

type Props = {handleNextClick: () => void; disable?: boolean; currentStep?: number; totalSteps?: number};

/** The arrow that leads to the next question, beside the step counter if there is one. The page keeps it above the keyboard. */
export const BottomButton = ({handleNextClick, disable = false, currentStep, totalSteps}: Props) => (
  <View style={!!currentStep && [a.flexRowVerticalCenter, a.justifyContentEnd, a.gap12, a.px8, a.py16]}>
    {!!currentStep && (
      <KvSize15Weight440
        color={TypographyColors.weak}
      >{`Step ${currentStep} of ${totalSteps}`}</KvSize15Weight440>
    )}
    <KvIconButton
      testID="survey-icon-button"
      label="Next"
      disabled={disable}
      icon={<ArrowRight width={14} height={14} fill={TypographyColors.solid_high_contrast} />}
      onPress={() => handleNextClick()}
    />
  </View>
);
