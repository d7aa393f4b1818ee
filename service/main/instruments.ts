/*
 * Serves the imported labels as they are, whatever the version in the path.
 */
import {Hono} from 'hono';
import {labels} from '../household/labels';
import type {Visit} from '../visitor';

export const instruments = new Hono<Visit>().get('/:version/general/labels', c =>
  c.json({data: {items: labels}}),
);
