import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Tells where a one-time password went. */
export const SentOn = ({contact}: {contact: string}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
    Sent on <KvSize15Weight440 color={TypographyColors.base}>{contact}</KvSize15Weight440>
  </KvSize15Weight440>
);
