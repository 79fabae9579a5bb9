import { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { ActM } from '#s/m/activy/ActM';
import { GENERAL_RULES } from '#s/m/activy/kinds';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';
import { FEAST, FEAST_CHOICE, SAMPLE_HUNT } from '#table/feast';
import { ITEM } from '#table/items';
import { SAMPLE_ACTIVITY } from '#table/sharedRewards';
import { Msg } from '#types/proto';
import { HarmRank_TYPE, LogKind, OddsKind } from './kinds';
import { ActBnr } from './v/ActBnr';
import { ActHead } from './v/ActHead';
import { ActJFJL } from './v/ActJFJL';
import { ActSelRw } from './v/choice/ActSelRw';
import { SelRwd } from './v/choice/SelRwd';
import { FndLog } from './v/log/FndLog';
import { PrbPev } from './v/odds/PrbPev';
import { HarmRank } from './v/rank/HarmRank';

const ACT_ID = 19_999;

function listActivity(): void {
  const times = { StartTime: Now() - 2 * DAY, EndTime: Now() + 4.5 * DAY };
  ActM.I().setActiveData([new Msg.Activity({ ActId: ACT_ID, Name: '仙缘盛典', HelpId: GENERAL_RULES, ...times })]);
}

const query = { veteran: 1 };
const wishes = [ITEM.lotus, ITEM.pearl, ITEM.trueFire, ITEM.peach, ITEM.goldPill].map((ItemId, Id) => ({
  Id,
  ItemId,
  ActId: ACT_ID,
  Type: 1,
  ItemNum: 2,
  MinDay: 1,
  MaxDay: 7,
}));

function showStrip(): void {
  const holder = new Node('offer');
  GmMgr.I.defaultUI.addChild(holder);
  ActBnr.ActBannerS(holder);
}

export default {
  ActJFJL: { query, open: () => ActJFJL.Show('积分奖励', SAMPLE_ACTIVITY, 0, []) },
  ActSelRw: { query, open: () => ActSelRw.Show(FEAST_CHOICE, 119_001, 0, ITEM.pearl) },
  SelRwd: { query, open: () => SelRwd.Show(1, 'Cfg_ActWishTree', wishes) },
  HarmRank: { query, open: () => HarmRank.Show('单次伤害排行榜', FEAST.tasks, HarmRank_TYPE.DamageRank) },
  FndLog: { query, open: () => FndLog.Show('寻宝记录', SAMPLE_HUNT) },
  FndLog_empty: { query, open: () => FndLog.Show('我的记录', SAMPLE_HUNT, LogKind.scoreWheel) },
  PrbPev: { query, open: () => PrbPev.Show(SAMPLE_HUNT, OddsKind.hunt) },
  ActBnr: { query, open: showStrip },
  ActHead: {
    needs: 'game',
    open() {
      listActivity();
      const callFunc = (node: Node) => node.getComponent(ActHead)?.show(ACT_ID);
      UIMgr.I.createUi({ prefabName: 'p/m/newAct/com/ActHead', parent: GmMgr.I.defaultUI, callFunc });
    },
  },
  ActTmTip: {
    needs: 'game',
    open() {
      listActivity();
      ActTmTip.Show(ACT_ID, 0, Now() + 5 * DAY);
    },
    except: [{ kind: 'stale', at: '年', because: 'the sample counts from now' }],
  },
} satisfies Samples;
