import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { openActivity } from '#s/m/activy/EntranceByType';
import { FAIR, FAIR_ITEM } from '#table/luckyBags';
import { Msg } from '#types/proto';
import { YHFDTp } from './v/bag/YHFDTp';

const query = { veteran: 1 };
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });

function showBag(): void {
  const row = Config.I.Cfg_FuDai[FAIR.bags]?.[1];
  if (!row) return;
  const callFunc = (node: Node) =>
    node.need('', YHFDTp).setData(new Msg.FuDaiState({ Id: row.Id }), row, FAIR_ITEM.medal, 10);
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/dqd/YHFDTp', parent: GmMgr.I.defaultUI, callFunc });
}

export default {
  YHFDPg: tab(FAIR.bags),
  YHFDTp: { query, open: showBag },
  DqdTurn: tab(FAIR.wheels),
  YHZYPan: tab(FAIR.fireworks),
} satisfies Samples;
