import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {MAX_VALID_INTEREST_RATE, SLIDER_FD_MIN_VALUE} from '#/domain/numbers';
import {roundOffToTwo} from '#/domain/utilities';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {TermFields} from '../components/TermFields';
import {OtherGsForms} from './OtherGsForms';
import {govtSchemesActions} from './slice';

/** The form for a savings certificate, which has a rate and a term besides its amount. */
export function NscForm() {
  const dispatch = useAppDispatch();
  const rate = useAppSelector(state => Number(state.govtScheme.nscInterestRate) || 0);
  const term = useAppSelector(state => state.govtScheme.nscDates);
  return (
    <>
      <OtherGsForms />
      <View style={atomicStyles.mb20}>
        <FieldHeading>Interest rate</FieldHeading>
        <KvStepSlider
          label="Interest rate"
          testID="slider-interest-rate"
          isDecimal
          suffix="%"
          minimumValue={0}
          maximumValue={MAX_VALID_INTEREST_RATE}
          step={SLIDER_FD_MIN_VALUE}
          sliderValue={rate}
          setSliderValue={value =>
            dispatch(govtSchemesActions.setNscInterestRate(roundOffToTwo(sliderNumber(value))))
          }
        />
      </View>
      <TermFields term={term} onChange={dates => dispatch(govtSchemesActions.setNscDates(dates))} />
    </>
  );
}
