/*
 * Sample openings for the notice window and its lobby icon, which needs no call.
 */
import type { Samples } from '#m/ui/samples';
import { FEAST } from '#table/feast';
import { ActNotice } from './v/ActNotice';

const query = { veteran: 1 };

export default {
  ActNotice: { query, open: () => ActNotice.Show(FEAST.tasks) },
  ActNIcon: { query, open() {}, look: ['ActNIcon'] },
} satisfies Samples;
