import { GmMgr } from '#m/mgr/GmMgr';
import type { Sample, Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BACK } from '#table/returning';
import { HGJML } from './v/HGJML';

const query = { veteran: 1, day: 78, away: 30, heralds: 0 };
const tab = (actId: number): Sample => ({ query, open: () => openActivity(actId) });

export default {
  HGFL: tab(BACK.rebate),
  HGJC: tab(BACK.idle),
  HGJML: {
    query,
    open: () =>
      UIMgr.I.createUi({
        prefabName: 'p/m/newAct/playerBack/HGJML',
        parent: GmMgr.I.topUI,
        callFunc(node) {
          const popup = node.need('', HGJML);
          popup.init(BACK.meetGift);
          popup.open();
        },
      }),
  },
} satisfies Samples;
