import type {ReactNode} from 'react';

/** A browser's screen reader knows modal dialogs, and a hidden control couldn't take the focus back from one. */
export const useCover = (_isOpen = true) => false;

export const Coverable = ({children}: {isCovered: boolean; children: ReactNode}) => children;

export const Ground = ({children}: {children: ReactNode}) => children;
