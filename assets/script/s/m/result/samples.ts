/*
 * Opens the fight-result popups with made-up data, one table entry per popup or variant. An
 * entry's `open` builds its input on the spot, so a popup can be shown without a fight having
 * taken place. Entries that need a prize report get it from `prize`, which fills it from
 * `REWARDS`; the `BatJJC` entries go through `ranked`, which wraps that report in a `BatJJCData`.
 * Optional parameters of `open` switch between outcomes.
 */
import type { Node } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { createUi } from '#m/ui/createUi';
import type { Samples } from '#m/ui/samples';
import { Reward1 } from '#s/com/v/Reward1';
import { Msg } from '#types/proto';
import { BatJJCData } from './BatJJCData';
import { BatRst } from './BatRst';
import { BattleType, Outcome } from './kinds';
import { CthPet } from './v/pet/CthPet';
import { BatExm } from './v/ranked/BatExm';
import { BatJJC } from './v/ranked/BatJJC';
import { BatRWZ } from './v/ranked/BatRWZ';
import { RepOvr } from './v/ranked/RepOvr';
import { WMOpGf } from './v/WMOpGf';

/**
 * Pairs of item id and count. The pairs are renamed for each consumer: `IId` and `N`, `a` and `b`,
 * or `Itemid` and `Itemnum`.
 */
const REWARDS = [
  [3, 1200],
  [4, 360],
  [1_000_301, 1],
  [2_100_104, 2],
];

/**
 * A loss carries an empty item list, whatever `REWARDS` holds. The item objects are built anew on
 * each call, so `ranked` can lengthen its list without touching `REWARDS`.
 */
function prize(FBType: number, Type: Outcome, Data: number[] = []) {
  const Items = Type === Outcome.loss ? [] : REWARDS.map(([IId, N]) => new Msg.ItemData({ IId, N }));
  return new Msg.S2CPrizeReport({ FBType, Type, Items, Data });
}

/**
 * The spread reads the whole list before `push` adds to it, so for `SuccZszz` the four items
 * become eight and the call ends. The button text is assigned after `initBat`, so it wins over
 * what that call has set.
 */
function ranked(FBType: number, kind: BattleType, Data: number[], overRound = 0): void {
  const report = prize(FBType, Outcome.win, Data);
  if (kind === BattleType.SuccZszz) report.Items.push(...report.Items);
  BatJJC.Show(Object.assign(new BatJJCData().initBat(report, kind), { btnConfirm: '领取奖励' }), overRound);
}

export default {
  BatGKW: { needs: 'game', open: () => BatRst.I.initT(prize(BATTLE_TYPE.STAGE_BOSS, Outcome.win)) },
  BatGKF: {
    needs: 'game',
    open: (kind: keyof typeof BATTLE_TYPE = 'STAGE_BOSS') => BatRst.I.shwFal(prize(BATTLE_TYPE[kind], Outcome.loss), 1),
  },
  BatGKS: {
    needs: 'game',
    // The three numbers stand in the order in which `BatGKS.showData` takes them: own damage, own
    // rank, damage of the rank above. Pass 1 for the first place or 0 for an unranked result.
    open: (rank = 3) => BatRst.I.initT(prize(BATTLE_TYPE.sect_Boss, Outcome.loss, [128_000, rank, 156_000])),
  },
  BatSuc: { needs: 'game', open: () => BatRst.I.initT(prize(BATTLE_TYPE.SSS_Custom, Outcome.win)) },
  BatJJC: { needs: 'game', open: () => ranked(BATTLE_TYPE.Family_Fight, BattleType.SuccJZJJ, [1280, 30, 12, 3]) },
  BatJJC_lost: { needs: 'game', open: () => ranked(BATTLE_TYPE.TianTi_Dan, BattleType.FailJJC, [18, 0, 26, -2], 2) },
  BatJJC_season: { needs: 'game', open: () => ranked(BATTLE_TYPE.Zszz_Jifen, BattleType.SuccZszz, [3, 5, 3, 8, 1460]) },
  BatJJC_sweep: { needs: 'game', open: () => ranked(BATTLE_TYPE.TianTi_Dan, BattleType.SuccJJCSweep, [18, 0, 26, 0]) },
  BatRWZ: {
    needs: 'game',
    open: (isWon = 1) => BatRWZ.Show(prize(BATTLE_TYPE.WZZB, isWon ? Outcome.win : Outcome.loss), 1, isWon === 1),
  },
  BatExm: {
    needs: 'game',
    // With `win` 1, stages 1 and 2 show the way to the next layer and stage 3 shows the final
    // rewards; any other `win` shows the failure.
    open(stage = 1, win = 1) {
      const callFunc = (node: Node) =>
        node.need('', BatExm).stData({ win, stage, a: REWARDS.map(([a, b]) => ({ a, b })) });
      createUi({ prefabName: 'p/com/batRst/BatExm', parent: GmMgr.I.topUI, callFunc });
    },
  },
  CthPet: { needs: 'game', open: () => CthPet.S({ MonsterId: 104_301, Win: 1 }) },
  CthPet_failed: { needs: 'game', open: () => CthPet.S({ MonsterId: 104_301, Win: 0 }) },
  RepOvr: {
    needs: 'game',
    open: () =>
      RepOvr.Show({
        Report: { T: BATTLE_TYPE.DFJJ_REPLAY, S: [{ R: 15 }], M: 15, WinUserId: 1, OverRoundType: 2 },
        user1: { UserId: 1, Nick: '云游子', World: 'S1', ShowHead: 1, ShowHeadFrame: 3112001 },
        user2: { UserId: 2, Nick: '青衣客', World: 'S2', ShowHead: 4, ShowHeadFrame: 3112001 },
      }),
  },
  WMOpGf: { needs: 'game', open: () => WMOpGf.show({ stageId: 3, worldMapName: '青云山', dropNum: 3 }) },
  Reward1: { needs: 'game', open: () => Reward1.Show(REWARDS.map(([Itemid, Itemnum]) => ({ Itemid, Itemnum }))) },
} satisfies Samples;
