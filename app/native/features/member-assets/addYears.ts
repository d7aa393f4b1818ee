import {readDate} from '#/domain/dates';

/** As the service reads it. The 29th of February becomes the 28th. */
export const addYears = (day: string, years: number) => readDate(day).add(years, 'year').format('YYYY-MM-DD');
