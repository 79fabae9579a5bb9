import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Samples } from '#m/ui/samples';
import { Reward1 } from '#s/com/v/Reward1';
import { Msg } from '#types/proto';
import { BatRst } from './BatRst';
import { Outcome } from './kinds';

const REWARDS = [
  [3, 1200],
  [4, 360],
  [1_000_301, 1],
  [2_100_104, 2],
];

function prize(FBType: number, Type: Outcome, Data: number[] = []) {
  const Items = Type === Outcome.loss ? [] : REWARDS.map(([IId, N]) => new Msg.ItemData({ IId, N }));
  return new Msg.S2CPrizeReport({ FBType, Type, Items, Data });
}

export default {
  BatGKW: { needs: 'game', open: () => BatRst.I.initT(prize(BATTLE_TYPE.STAGE_BOSS, Outcome.win)) },
  BatGKF: {
    needs: 'game',
    open: (kind: keyof typeof BATTLE_TYPE = 'STAGE_BOSS') => BatRst.I.shwFal(prize(BATTLE_TYPE[kind], Outcome.loss), 1),
  },
  BatGKS: {
    needs: 'game',
    open: (rank = 3) => BatRst.I.initT(prize(BATTLE_TYPE.sect_Boss, Outcome.loss, [128_000, rank, 156_000])),
  },
  BatSuc: { needs: 'game', open: () => BatRst.I.initT(prize(BATTLE_TYPE.SSS_Custom, Outcome.win)) },
  Reward1: { needs: 'game', open: () => Reward1.Show(REWARDS.map(([Itemid, Itemnum]) => ({ Itemid, Itemnum }))) },
} satisfies Samples;
