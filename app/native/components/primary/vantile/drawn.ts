import type {ReactElement} from 'react';

/** What may stand straight in a view: elements or nothing. A bare text or number shows in a browser, but phones refuse it. */
export type Drawn = ReactElement | boolean | null | undefined | readonly Drawn[];
