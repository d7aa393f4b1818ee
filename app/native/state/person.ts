import {createAction} from '@reduxjs/toolkit';

/** Somebody else uses the app from now on. */
export const changePerson = createAction('person/change');
