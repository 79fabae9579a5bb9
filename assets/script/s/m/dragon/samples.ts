import type { Samples } from '#m/ui/samples';
import { type HeldItem, wrapItem } from '#s/m/bag/ItemData_C';
import { DragonM } from './DragonM';
import { DragonTab, SoulBagTab, TipMode } from './ids';
import { DragOp } from './v/bag/DragOp';
import { Dragon } from './v/Dragon';
import { DrgPDt, getSLAttrViewData } from './v/DrgPDt';
import { DrgGUp } from './v/raise/DrgGUp';
import { DrgTUp } from './v/raise/DrgTUp';
import { DrgInl } from './v/soul/DrgInl';
import { DrgSkT } from './v/soul/DrgSkT';
import { DrgWsh } from './v/wish/DrgWsh';

const query = { veteran: 1, dragon: 'grown' };
const hot = { ...query, now: '2025-06-11T21:40' };
const first = () => DragonM.I.soulIn(1) as HeldItem;
const firstId = () => first().itemData.Id;

export default {
  DragCm: { query: { veteran: 1 }, open: () => DragonM.I.showAdvent() },
  DrgnPY: { query, open: () => Dragon.Show() },
  DrgnPYAdvance: { query: { veteran: 1, dragon: 'gradeFull' }, open: () => Dragon.Show() },
  DrgSta: { query, open: () => Dragon.Show(DragonTab.stars) },
  DrgPDt: { query, open: () => DrgPDt.Show(getSLAttrViewData(2, 4)) },
  DrgGMn: { query, open: () => Dragon.Show(DragonTab.souls) },
  DrgInl: { query, open: () => DrgInl.Show(0) },
  DrgSkT: { query, open: () => DrgSkT.Show([firstId()], TipMode.inlaid) },
  DrgSkTPair: { query, open: () => DrgSkT.Show([firstId(), DragonM.I.gDrgInList()[0].itemData.Id], TipMode.compare) },
  DrgGUp: { query, open: () => DrgGUp.Show(firstId()) },
  DrgTun: { query, open: () => DrgGUp.Show(firstId(), 1) },
  DrgTUp: { query, open: () => DrgTUp.Show(wrapItem({ ...first().itemData, Lev: 4, Attr: [] }) as HeldItem, first()) },
  DrgBag: { query, open: () => DragOp.Show() },
  DragFJ: { query, open: () => DragOp.Show(SoulBagTab.decompose) },
  DrgWsh: { query: hot, open: () => DrgWsh.Show() },
  DrgMBy: { query, open: () => DragonM.I.showCoinShop() },
} satisfies Samples;
