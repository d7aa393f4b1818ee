import {HeaderTitle, type HeaderTitleProps} from '@react-navigation/elements';

// The navigation draws a heading even for an empty title, and screen readers announce it.

export const noTitle = () => null;

export const titleIfAny = (props: HeaderTitleProps) => (props.children ? <HeaderTitle {...props} /> : null);
