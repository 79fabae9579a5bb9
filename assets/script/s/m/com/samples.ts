import { type Component, type ComponentClass, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { createUi } from '#m/ui/createUi';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { Msg } from '#types/proto';
import { SRankListCla } from './SRankListCla';
import { Fold, type SRKItemData, SRKItemType } from './sceneRanks';
import { BossHpBar } from './v/BossHpBar';
import { CltPro } from './v/CltPro';
import { CollectBar } from './v/CollectBar';
import { FlySIm } from './v/FlySIm';
import { GMTools } from './v/gm/GMTools';
import { MiniMap } from './v/MiniMap';
import { NodeAlive } from './v/NodeAlive';
import { SHurtRank } from './v/SHurtRank';
import { SimBat } from './v/SimBat';
import { TGOver } from './v/TGOver';

const NAMES = ['云游子', '青衣剑客李', '白露'];
const HEAD = { Head: 1, HeadFrame: 3112001 };
const GAME_MASTER = { veteran: 1, gm: 1 };

/** Stands in for the scene that would own the pieces. */
function scene(): Node {
  const node = new Node('scene');
  GmMgr.I.topUI.addChild(node);
  return node;
}

function show<View extends Component>(
  type: ComponentClass<View>,
  prefabName: string,
  [parent, x, y]: [Node, number, number],
  fill: (view: View) => void,
): void {
  createUi({ prefabName, parent, x, y, callFunc: (node) => fill(node.need('', type)) });
}

function list(parent: Node, x: number, y: number, title: string, tip: string, entries: SRKItemData[]): void {
  const holder = new SRankListCla();
  holder.uptRank(entries);
  if (x > 0) holder.setDir(1);
  holder.init(entries[0].Type, parent, title, tip, { x, y }, Fold.Open, 4);
}

function showRanks(): void {
  const parent = scene();
  const ranks = NAMES.map((Nick, Rank) => ({
    Nick,
    Rank,
    UserId: Rank + 1,
    World: 'S1',
    RankValue: 1_280_000 / (Rank + 1),
  }));
  show(SHurtRank, 'p/com/scence/SHurtRank', [parent, -200, 420], (panel) => {
    panel.uptDt(ranks);
    panel.setMyHurt(12, 86_400);
    panel.setTip('伤害第一者获得归属奖励');
  });
  const players = ranks.map((rank) => ({ ...rank, ...HEAD, Head: 2 + rank.Rank, Type: SRKItemType.Player }));
  const monsters = (Type: SRKItemType) =>
    [0, 1, 2, 3].map((index) => ({
      Type,
      MonsterId: 2001 + index,
      TimeStamp: index === 2 ? Now() + 90 : 0,
      State: Number(index === 3),
      Hp: index === 2 ? 0 : 100 - index * 25,
      MaxHp: 100,
      Owner: index === 0,
    }));
  list(parent, -228, -60, '积分排行', '前三名另有重赏', players);
  list(parent, 228, 205, '怪物列表', '点击头像可挑战', monsters(SRKItemType.Monster_HP_Owner_State));
  list(parent, 228, -240, '怪物列表', '点击头像可挑战', monsters(SRKItemType.Monster));
}

function showBars(): void {
  const parent = scene();
  show(BossHpBar, 'p/m/com/BossHpBar', [parent, 0, 160], (bar) => {
    bar.setMaxHp(10_000);
    bar.setHp(6200);
    bar.setMaxShield(100);
    bar.setShield(35);
  });
  show(CltPro, 'p/m/com/CltPro', [parent, 0, -110], (bar) => bar.show(Now() * 1000 - 20_000, Now() * 1000 + 40_000, 2));
  CollectBar.Show(parent, 20, null, 0, { x: 0, y: -210 });
  show(MiniMap, 'p/m/com/MiniMap', [parent, 0, 360], (map) => map.showCenter(true));
  show(FlySIm, 'p/m/com/FlySIm', [parent, 0, 0], (pickup) => pickup.stData({ x: 300, y: -400 }, 1));
}

function showRevival(): void {
  RoleM.I.d.LifeState = 1;
  RoleM.I.d.ReviveTime = Now() + 30;
  show(NodeAlive, 'p/com/scence/NodeAlive', [scene(), 0, 0], (panel) => panel.setTimeOut());
}

function showClash(): void {
  const fight = new Msg.S2CSimpleBattleReport({
    AtkWorld: 'S1',
    AtkNick: NAMES[0],
    AtkHead: HEAD.Head,
    AtkHeadFrame: HEAD.HeadFrame,
    TargetWorld: 'S2',
    TargetNick: NAMES[1],
    TargetHead: HEAD.Head + 1,
    TargetHeadFrame: HEAD.HeadFrame,
  });
  show(SimBat, 'p/m/com/SimBat', [GmMgr.I.topUI, 0, 0], (banner) => banner.init(fight));
}

export default {
  sceneRanks: { needs: 'game', open: showRanks },
  sceneBars: { needs: 'game', open: showBars },
  NodeAlive: { query: { map: 201, level: 10 }, open: showRevival },
  SimBat: { needs: 'game', open: showClash },
  TGOver: { needs: 'game', open: () => TGOver.Show('1:50|3:12000|4:3600|1000301:1', '领取奖励') },
  GMEntry: { look: ['GMEntry'], query: GAME_MASTER, open: () => {} },
  GMTools: { query: GAME_MASTER, open: () => GMTools.Show() },
  GMTools_log: { query: GAME_MASTER, open: () => [GMTools.sendddd('testRes1'), GMTools.Show(1)] },
  GMTools_tester: { query: GAME_MASTER, open: () => GMTools.Show(2) },
} satisfies Samples;
