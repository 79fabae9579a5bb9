import type { Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { DrawResult } from '#s/com/v/DrawResult';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ITEM } from '#table/items';
import { RUSH } from '#table/rush';
import { RushN } from './RushN';
import { CBBtns } from './v/wheel/CBBtns';

/** The day of the wing rush; the score rush follows it. */
const query = { veteran: 1, now: '2025-06-11T12:00' };
const WING_RUSH = 51_301;
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  CBRkMn: tab(WING_RUSH),
  CBRkMnScore: { ...tab(51_601), query: { ...query, now: '2025-06-12T12:00' } },
  XCBRnk: { query, open: () => Views.XCBRnk.Show(WING_RUSH) },
  CBRkOv: {
    query,
    open: () => RushN.I.GetActRankEndData(),
    except: [{ kind: 'stale', at: '排名截止', because: 'it names its day' }],
  },
  CBTurn: tab(RUSH.wheel),
  CBRuSe: { query, open: () => Views.CBRuSe.Show(RUSH.wheel) },
  CBBtns: {
    query,
    open: () =>
      new DrawResult('p/m/xinFCB/CBBtns', (node) => node.need('', CBBtns).init(RUSH.wheel)).show([
        { Itemid: ITEM.lotus, Itemnum: 1 },
      ]),
  },
  CBTeHu: tab(RUSH.offers),
  ChBnGf: tab(RUSH.gifts),
  ChBnRn: tab(RUSH.singleRecharge),
} satisfies Samples;
