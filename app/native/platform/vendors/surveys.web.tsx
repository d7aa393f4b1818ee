import {useEffect} from 'react';
import {record, recorded} from '../recorder';
import type {SurveyClient, SurveyProps} from './vendors';

export const surveys = recorded<SurveyClient>('surveys', {
  start: async () => {},
  createUser: async () => {},
  setAttribute: async () => {},
});

/** Shows the survey that belongs to `trigger` while `showSurvey` is set. */
export function Survey({showSurvey, trigger}: SurveyProps) {
  useEffect(() => {
    if (showSurvey) record('surveys', 'show', trigger);
  }, [showSurvey, trigger]);
  return null;
}
