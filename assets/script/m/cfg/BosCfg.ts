import { single } from '#m/uts/single';

export enum BossSceneType {
  default = 0,
  multiplayer_boss = 2,
  worldBoss = 3,
  bossHome = 4,
  GodMonsterTest = 5,
  bossMJ = 6,
}

export enum WorldBossState {
  default = 0,
  open = 1,
  over = 2,
  close = 3,
}

/** Boss state that several features share: which boss scene the player is in, and whether the world boss is up. */
export class BosCfg {
  static get I(): BosCfg {
    return single(BosCfg);
  }

  currSceneType = BossSceneType.default;
  wbActS = WorldBossState.default;
}
