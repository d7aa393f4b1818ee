import type {KeyboardEvent} from 'react';
import type {ViewProps} from 'react-native';

const ways: Record<string, number | undefined> = {ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1};

/** The space bar presses a choice as it does a button, and the arrows lead to the choices beside it. */
export const choiceKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const {key, currentTarget: choice, target, repeat} = event;
    if (target !== choice) return;
    const group = choice.closest('[role=radiogroup], [role=tablist]');
    const way = ways[key];
    if (key === ' ') {
      if (!repeat) choice.click();
    } else if (group && way) {
      const choices = [
        ...group.querySelectorAll<HTMLElement>(`[role=${choice.role}]:not([aria-disabled=true])`),
      ];
      choices[choices.indexOf(choice) + way]?.focus();
    } else return;
    event.preventDefault();
  },
} as unknown as ViewProps;
