/*
 * The browser's session recording, built entirely from the shared recorder.
 */
import {recorded} from '../recorder';
import type {SessionRecording} from './vendors';

export const sessionRecording = recorded<SessionRecording>('sessionRecording');
