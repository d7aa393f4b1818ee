import {Fragment, type ReactNode, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {useOnFocus} from '#/state/hooks';
import {getMemberId} from '../readers';

type Props = {
  /** Whether the member being registered, as they are now, has this step to do. */
  isDue?: () => boolean;
  children: ReactNode;
};

/** Wraps a step about the member being registered. A link may open it at any time: if the step isn't due, it leads home. */
export function MemberStep({isDue = () => true, children}: Props) {
  const whoIsDue = () => (isDue() ? getMemberId() : '');
  // Judged as the screen comes to the front: the account may open while the answer to the last step is awaited.
  const [memberId, setMemberId] = useState(whoIsDue);
  useOnFocus(() => setMemberId(whoIsDue()));
  // Whoever is registered next begins with a form of their own.
  return memberId ? <Fragment key={memberId}>{children}</Fragment> : <GoHome />;
}
