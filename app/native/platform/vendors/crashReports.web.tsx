import type {ComponentType} from 'react';
import {recorded} from '../recorder';
import type {CrashReports} from './vendors';

export const crashReports = recorded<CrashReports>('crashReports');

/** Lets crash reporting see what happens below a component. */
export const watched = <Props extends Record<string, unknown>>(component: ComponentType<Props>) => component;

/** Lets crash reporting time a component's drawing. */
export const profiled = watched;
