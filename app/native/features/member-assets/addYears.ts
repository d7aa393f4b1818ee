import {readDate} from '#/domain/dates';

/** A date in the service's format. From the 29th of February it goes to the 28th if the year has no 29th. */
export const addYears = (day: string, years: number) => readDate(day).add(years, 'year').format('YYYY-MM-DD');
