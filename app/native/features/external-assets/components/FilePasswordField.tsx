import {useState} from 'react';
import {Eye} from '#/components/icons/Eye';
import {EyeOff} from '#/components/icons/EyeOff';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {externalInvestmentActions} from '../externalInvestmentSlice';

type Props = {label?: string; placeholder: string; testID: string; showContainerBorder?: boolean};

/** Takes the password of the chosen statement, and shows why the statement couldn't be read. */
export function FilePasswordField(field: Props) {
  const dispatch = useAppDispatch();
  const {uploadedFilePassword, uploadedFileError} = useAppSelector(state => state.externalInvestment);
  const [isHidden, setIsHidden] = useState(true);
  const Toggle = isHidden ? Eye : EyeOff;
  return (
    <KvInputBox
      {...field}
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
      secureTextEntry={isHidden}
      value={uploadedFilePassword}
      onChangeValue={text => dispatch(externalInvestmentActions.setUploadedFilePassword(text))}
      suffixIcon={!!uploadedFilePassword && <Toggle width={16} height={16} />}
      suffixLabel={isHidden ? 'Show password' : 'Hide password'}
      suffixClick={() => setIsHidden(!isHidden)}
      suggestMsg={!!uploadedFileError && <InputInfo message={uploadedFileError} />}
    />
  );
}
