import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withCode} from '#/features/registration/components/ContactSheet';
import type {NewContact} from '#/features/registration/contactRequests';

/** Says where a one-time password went: a sentence that ends with the contact. */
export const CodeSentTo = ({text, contact}: {text: string; contact: NewContact}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
    {text}
    <KvSize15Weight520 isParagraph color={TypographyColors.bold}>
      {withCode(contact)}
    </KvSize15Weight520>
  </KvSize15Weight440>
);
