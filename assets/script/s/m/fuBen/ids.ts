import { BATTLE_TYPE } from '#m/cfg/battleKinds';

export enum DungeonFn {
  /** The link of an item in the dig records. */
  itemInfo = 122,
  window = 10008,
  material = 115_000,
  trial = 11152,
  tower = 11153,
  dig = 11154,
  grid = 15051,
  forest = 14520,
  forestShop = 14521,
  team = 11157,
  teamAdvance = 11158,
  teamPetGear = 11176,
  teamStarChart = 11177,
}

export const MATERIAL_RULES = 115_050;

/** The VIP levels from which these are swept; the later team instances ask for an SVIP level. */
export const SWEEP_VIP = { material: 2, trial: 3, forest: 3, teamSvip: 1 };

export enum DungeonBadge {
  FuBen_Material = 460_000,
  FuBen_Trial,
  FuBen_Dig,
  FuBen_Team,
  FuBen_Tower = 460_050,
  FuBen_SwordPrize,
  FuBen_Grid,
  FuBen_GridBag,
  FuBen_Forest,
  FuBen_ForestBox,
}

/** What tasks can count. */
export enum DungeonCounter {
  materialRuns = 115_000,
  trialRuns,
  digs,
  teamRuns,
}

export const TEAM_KINDS = [
  BATTLE_TYPE.FB_ZD_LQ,
  BATTLE_TYPE.FB_ZD_JJ,
  BATTLE_TYPE.FB_ZD_PetZB,
  BATTLE_TYPE.FB_ZD_XingTu,
];

export enum TrialKind {
  experience = 1,
  gold,
}

/** The kills of a whole run of the trial. */
export const FULL_RUN = 270;

/** The role's attributes of each trial. `Coin3` is jade, `Coin4` ingots. */
export const trialAttrs = (kind: TrialKind) =>
  kind === TrialKind.experience
    ? ({
        best: 'SLExpMax',
        times: { Coin3: 'SL_Exp_Coin3Times', Coin4: 'SL_Exp_Coin4Times' },
        auto: { Coin3: 'SL_Exp_Coin3Auto', Coin4: 'SL_Exp_Coin4Auto' },
      } as const)
    : ({
        best: 'SLGoldMax',
        times: { Coin3: 'SL_Gold_Coin3Times', Coin4: 'SL_Gold_Coin4Times' },
        auto: { Coin3: 'SL_Gold_Coin3Auto', Coin4: 'SL_Gold_Coin4Auto' },
      } as const);

/** The item id of each currency that buys a bonus. */
export const BONUS_COINS = { Coin3: 1, Coin4: 2 } as const;
export type BonusCoin = keyof typeof BONUS_COINS;

export const DIG_SCENES = [1, 2, 3];
export const digMapOf = (sceneId: number) => 2300 + sceneId;

export enum Dig_Type {
  Dig_Null = 1,
  Dig_Com,
  Dig_Sp,
  Dig_Monster,
}

export enum DigLogType {
  own = 1,
  all,
}

/** What goes on by itself outlasts a slow server: before this, no answer is no refusal. */
export const RUN_WAITS_MS = 30_000;
