import {HeaderHeightContext} from '@react-navigation/elements';
import {use} from 'react';

/** Keeps content `extra` below the screen's transparent header; there is none outside the navigators. */
export const useMarginTopStyle = (extra = 0) => ({marginTop: (use(HeaderHeightContext) ?? 0) + extra});
