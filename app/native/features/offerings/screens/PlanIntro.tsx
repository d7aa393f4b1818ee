import type {ScreenProps} from '#/state/routes';
import {PlanIntro as Introduction} from '../intro/PlanIntro';

export function PlanIntro({route: {params}}: ScreenProps<'plan_intro'>) {
  const templateCode = typeof params?.templateCode === 'string' ? params.templateCode : '';
  // A second link may bring another plan to the open screen.
  return <Introduction key={templateCode} templateCode={templateCode} params={params} />;
}
