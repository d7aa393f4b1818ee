import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Why an investor or a plan can't be chosen. */
export const ChoiceReason = ({children}: {children: string}) => (
  <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize14Weight440>
);
