/*
 * Lists ways to open the three title windows on their own, for a veteran player and with one fixed
 * title.
 */
import type { Samples } from '#m/ui/samples';
import { TitGet } from './v/TitGet';
import { TitleDtl } from './v/TitleDtl';
import { TitleP } from './v/TitleP';

const query = { veteran: 1 };
const CLOUD_SWORD = 300_119;

export default {
  TitleP: { query, open: () => TitleP.Show() },
  TitleDtl: { query, open: () => TitleDtl.Show({ titleId: CLOUD_SWORD, titleLevel: 4, playerId: 10_001 }) },
  TitGet: { query, open: () => TitGet.Show(CLOUD_SWORD) },
} satisfies Samples;
