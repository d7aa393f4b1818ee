import {type ReactNode, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {BROOKLING} from '#/domain/offeringConstants';
import {type RootState, useAppSelector} from '#/state/store';
import {ForPlanning, type Subject} from '../components/ForPlanning';
import type {PlanningParams} from '../params';

type Props = {
  params: PlanningParams | undefined;
  /** Checks that the earlier steps have stored what this one needs. */
  needs?: (state: RootState) => boolean;
  children: (subject: Subject) => ReactNode;
};

/** Wraps a step of the child's plan. If a link opens it without the earlier steps, it leads home. */
export function ForChildPlan({params, needs = () => true, children}: Props) {
  // Checked only once, because the state is emptied at the end, while this screen is still sliding away.
  const [isReady] = useState(useAppSelector(needs));
  if (!isReady || params?.templateCode !== BROOKLING) return <GoHome />;
  return <ForPlanning params={params}>{children}</ForPlanning>;
}

/** The parameters for the next step. */
export const paramsOf = ({template, replanned}: Subject) => ({
  templateCode: template.code,
  isReplan: !!replanned,
  offeringCode: replanned?.code,
});
