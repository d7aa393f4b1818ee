import type {ComponentProps} from 'react';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {inWordsNumber, numberIn} from '#/domain/amounts';
import {transformTextInSentenceCase} from '#/domain/utilities';

/** An amount field for the editors. Below it is an error, or else the amount in words. */
export const EditorAmount = (field: ComponentProps<typeof AmountField>) => (
  <AmountField
    showContainerBorder
    hint={
      numberIn(field.value) > 0 && (
        <InputInfo hideIcon message={transformTextInSentenceCase(inWordsNumber(field.value) ?? '')} />
      )
    }
    {...field}
  />
);
