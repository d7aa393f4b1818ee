import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {dateUtils} from '#/domain/dates';

/** Dates in the service's format; empty until chosen. */
type Term = {startDate: string; maturityDate: string};

/** The start and end of an investment. The pickers keep the start before the end. */
export const TermFields = ({term, onChange}: {term: Term; onChange: (term: Term) => void}) => (
  <View>
    <FieldHeading>Investment term</FieldHeading>
    <DateField
      placeholder="Select start date"
      testID="dropdown-start-date"
      format="ll"
      hasIcon
      style={atomicStyles.mb12}
      value={term.startDate}
      maxDate={dateUtils.getMaxDate({startDate: true}, term)}
      onChange={startDate => onChange({...term, startDate})}
    />
    <DateField
      hasIcon
      placeholder="Select maturity date"
      testID="dropdown-maturity-date"
      format="ll"
      isDisabled={!term.startDate}
      value={term.maturityDate}
      opensAt={dateUtils.getSelectedDate({maturityDate: true}, term)}
      minDate={dateUtils.getMinDate({maturityDate: true}, term)}
      maxDate={dateUtils.getMaxDate({maturityDate: true}, term)}
      onChange={maturityDate => onChange({...term, maturityDate})}
    />
  </View>
);
