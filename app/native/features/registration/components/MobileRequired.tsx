import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {INDIA_REGIONAL_CODE, PHONE_LENGTH} from '#/domain/accountConstants';
import {INDIA_REGION_CODE_ERROR_MESSAGE, MAX_OVERSEAS_NUMBER, MIN_OVERSEAS_NUMBER} from '../constants';
import {validateNumber} from '../contactPatterns';
import {isdValidate, overseasMobileNumberValidate} from '../requests';

/** The mobile number without which the service doesn't save a PAN. */
type Mobile = {isd: string; overseas: string; indian: string};

export const NO_MOBILE: Mobile = {isd: '', overseas: '', indian: ''};

export const isMobileComplete = ({isd, overseas, indian}: Mobile, isOverseas: boolean) =>
  isOverseas
    ? isd !== '' &&
      isd !== INDIA_REGIONAL_CODE &&
      overseas.length >= MIN_OVERSEAS_NUMBER &&
      overseas.length <= MAX_OVERSEAS_NUMBER
    : indian.length === PHONE_LENGTH;

type Props = {
  mobile: Mobile;
  onChange: (mobile: Mobile) => void;
  /** The service's objection to the country's code. */
  isdError?: string;
};

export function OverseasMobile({mobile, onChange, isdError}: Props) {
  const ownError = mobile.isd === INDIA_REGIONAL_CODE ? INDIA_REGION_CODE_ERROR_MESSAGE : '';
  const message = (mobile.isd && isdError) || ownError;
  return (
    <>
      <KvInputBox
        label="ISD Code"
        placeholder="Enter ISD Code"
        prefix="+"
        keyboardType="numeric"
        testID="textinput-isd-code"
        value={mobile.isd}
        onChangeValue={text => isdValidate(text.trim()) && onChange({...mobile, isd: text.trim()})}
        isError={message !== ''}
        suggestMsg={message !== '' && <InputInfo message={message} />}
      />
      <KvInputBox
        label="Overseas contact number"
        placeholder="Enter overseas contact number"
        keyboardType="phone-pad"
        testID="textinput-overseas-mobile-number"
        value={mobile.overseas}
        onChangeValue={text =>
          overseasMobileNumberValidate(text.trim()) && onChange({...mobile, overseas: text.trim()})
        }
      />
    </>
  );
}

export const IndianMobile = ({mobile, onChange}: Omit<Props, 'isdError'>) => (
  <KvInputBox
    prefix="+91"
    placeholder="Enter your mobile number"
    keyboardType="phone-pad"
    autoFocus
    maxLength={PHONE_LENGTH}
    testID="textinput-indian-mobile-number"
    value={mobile.indian}
    onChangeValue={text => (!text || validateNumber(text)) && onChange({...mobile, indian: text})}
  />
);
