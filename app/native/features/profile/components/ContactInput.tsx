import type {ComponentProps} from 'react';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {INDIA_REGIONAL_CODE, PHONE_LENGTH} from '#/domain/accountConstants';
import {contactWord} from '../contacts';

type Props = ComponentProps<typeof KvInputBox> & {isMobile: boolean; value: string; onClear: () => void};

/** The field for an Indian mobile number or an e-mail address. */
export const ContactInput = ({isMobile, onClear, ...input}: Props) => (
  <KvInputBox
    placeholder={`Enter ${contactWord(isMobile)}`}
    prefix={isMobile && `+${INDIA_REGIONAL_CODE}`}
    inputMode={isMobile ? 'tel' : 'email'}
    autoComplete={isMobile ? 'tel-national' : 'email'}
    maxLength={isMobile ? PHONE_LENGTH : undefined}
    autoCapitalize="none"
    autoFocus
    suffixIcon={input.value !== '' && !input.isDisabled && <InputCloseSmall />}
    suffixClick={onClear}
    {...input}
  />
);
