import type {ReactNode} from 'react';

export function ConfettiAnimation(): ReactNode {
  return null;
}
