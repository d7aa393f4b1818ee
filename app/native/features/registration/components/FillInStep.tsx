import {Fragment, type ReactNode, useState} from 'react';
import {LeadHome} from '#/components/LeadHome';
import {useOnFocus} from '#/state/hooks';
import {getMemberId} from '../readers';
import {canFillIn} from '../status';

/** Around a step that writes a member's details. It leads home, as a link may open it for anybody at any time. */
export function FillInStep({children}: {children: ReactNode}) {
  // Judged as the screen comes to the front: the account may open while the answer to the last step is awaited.
  const [memberId, setMemberId] = useState(whoIsDue);
  useOnFocus(() => setMemberId(whoIsDue()));
  // Whoever is registered next begins with a form of their own.
  return memberId ? <Fragment key={memberId}>{children}</Fragment> : <LeadHome />;
}

const whoIsDue = () => canFillIn() && getMemberId();
