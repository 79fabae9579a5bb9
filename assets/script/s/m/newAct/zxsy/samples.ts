import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BOARD } from '#table/boards';
import { ITEM } from '#table/items';
import { Turn } from './v/turn/Turn';

const GOODS = [ITEM.lotus, ITEM.trueFire, ITEM.pearl, ITEM.peach];
const RADIUS = 225;

/** One of each kind of slot, on a circle of twelve. */
function showWheel(): void {
  const prizes = Array.from({ length: 12 }, (_, at) => ({ ItemId: GOODS[at % 4], ItemNum: at + 1, Pos: at + 1 }));
  const special = [{ PrizeType: 4, PrizeParam: 20 }, { Jump: true }, { Anim: true }, { ItemId: -1, GroupId: -119_000 }];
  const callFunc = (node: Node) =>
    node.need('', Turn).setData(
      0,
      prizes.map((prize, at) => ({ ...prize, ...special[at] })),
      () => {},
      RADIUS,
    );
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/zxsy/com/Turn2', parent: GmMgr.I.defaultUI, callFunc });
}

const query = { veteran: 1 };
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  Turn: { query, open: showWheel },
  XcTurnP: tab(BOARD.pool),
  TZJHP: {
    ...tab(BOARD.invest),
    except: [{ kind: 'stale', at: 'day/dayTitle', because: 'the player stays on the day that he reads' }],
  },
  LcTurnP: tab(BOARD.lucky),
} satisfies Samples;
