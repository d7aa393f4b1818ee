import type {ReactNode} from 'react';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Running text that explains a figure or a step. */
export const Note = ({children, isCentred}: {children: ReactNode; isCentred?: boolean}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak} textAlign={isCentred ? 'center' : 'left'}>
    {children}
  </KvSize15Weight440>
);
