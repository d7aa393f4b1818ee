import {type ComponentType, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {screen} from '#/components/screen';
import {useOnFocus} from '#/state/hooks';
import {getMemberId} from './readers';
import {canFillIn} from './status';

type Rules = {
  /** Whether the member being registered, as they are now, has this step to do: as long as they can fill something in. */
  isDue?: () => boolean;
  /** Asked only as the step opens for a member: what it has saved doesn't close it to whoever comes back. */
  canBegin?: () => boolean;
};

/**
 * Like `screen()`, for a step about the member being registered. A link may open it at any time: if the step isn't due, it
 * leads home.
 */
export function memberStep<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  {isDue = canFillIn, canBegin = () => true}: Rules = {},
) {
  const Screen = screen(load);
  const whoIsDue = (before?: string) => {
    const id = getMemberId();
    return isDue() && (id === before || canBegin()) ? id : '';
  };

  return function MemberStep(props: Props) {
    // Judged as the screen comes to the front: the account may open while the answer to the last step is awaited.
    const [memberId, setMemberId] = useState(() => whoIsDue());
    useOnFocus(() => setMemberId(whoIsDue));
    if (!memberId) return <GoHome />;
    // Whoever is registered next begins with a form of their own.
    return <Screen key={memberId} {...props} />;
  };
}
