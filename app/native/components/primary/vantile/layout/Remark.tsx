import type {ReactNode} from 'react';
import {KvSize15Weight440, TypographyColors} from '../typography';

/** A paragraph that explains. */
export const Remark = ({children, isCentred = false}: {children: ReactNode; isCentred?: boolean}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak} textAlign={isCentred ? 'center' : 'left'}>
    {children}
  </KvSize15Weight440>
);
