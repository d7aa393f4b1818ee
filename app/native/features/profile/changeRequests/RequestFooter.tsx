import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';

/** The button that files a request, under the reason why the last one was refused. */
export const RequestFooter = ({refusal, disabled, ...button}: ButtonAction & {refusal: string}) => (
  <>
    {refusal !== '' && (
      <View style={a.pb8}>
        <InputInfo message={refusal} />
      </View>
    )}
    <KvFooterButton alignment="column" buttonActions={[{...button, disabled: disabled || refusal !== ''}]} />
  </>
);
