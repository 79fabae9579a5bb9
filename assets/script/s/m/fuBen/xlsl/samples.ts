import { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { Samples } from '#m/ui/samples';
import { DungeonFn } from '../ids';
import { FuBen } from '../v/FuBen';
import { CpState, OfferState } from './ids';
import { XLBxRd } from './v/XLBxRd';
import { XLElf } from './v/XLElf';
import { XLEvet } from './v/XLEvet';
import { XLGuKa } from './v/XLGuKa';
import { XLRest } from './v/XLRest';
import { XLTeam } from './v/XLTeam';
import { XLTm1 } from './v/XLTm1';
import { XLWish } from './v/XLWish';

const query = { veteran: 1, forest: 3, floor: 4 };
const BLESSINGS = [115_100, 115_106, 115_111];

export default {
  XLSL: { query, open: () => FuBen.Show(DungeonFn.forest) },
  XLGuKa: { query, open: () => XLGuKa.Show(4, CpState.current) },
  XLTeam: { query, open: XLTeam.Show },
  XLTm1: { query, open: () => XLTm1.Show(UNIT_TYPE.Pet, 1) },
  XLElf: { query, open: () => XLElf.Show(BLESSINGS, 0, 3) },
  XLBxRd: { query, open: () => XLBxRd.Show('2:15|2010002:1|7:60', OfferState.open, 3) },
  XLEvet: { query, open: () => XLEvet.show(2, 1, OfferState.open) },
  XLRest: { query, open: XLRest.Show },
  XLWish: { query, open: () => XLWish.Show(BLESSINGS) },
} satisfies Samples;
