/** Which result a fight has, and which panel shows it. */
import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';

/** The `Type` of a prize report. */
export enum Outcome {
  win = 1,
  loss = 2,
  sweep = 3,
  quickWin = 6,
}

/** The kind of a result panel. JJC is the arena, WZZB the king contest, Zszz the season tournament, TianTi the ladder. */
export enum BattleType {
  default,
  SuccCommon,
  FailCommon,
  EndCommon,
  SuccJJC,
  FailJJC,
  SecondJJC,
  SuccRobbed,
  FailRobbed,
  SuccRevenge,
  FailRevenge,
  FailHelp,
  FailRecharge,
  SuccFieldBoss,
  FailFieldBoss,
  FieldBossEnd,
  FailWZZB,
  SuccWZZB,
  SuccSect,
  GodSuc,
  MarrySuc,
  Zoo206,
  SuccJJCSweep,
  SuccGetPrize,
  SuccJZJJ,
  FailJZJJ,
  SuccZszz,
  FailZszz,
  SuccTianTi,
  FailTianTi,
}

const K = BattleType;
type ByCode = Readonly<Record<number, BattleType | undefined>>;

/** By the codes of the fight scene's row. */
export const WIN_KINDS: ByCode = {
  1: K.SuccCommon,
  2: K.SuccJJC,
  3: K.SuccFieldBoss,
  4: K.SuccWZZB,
  5: K.GodSuc,
  6: K.MarrySuc,
  7: K.SuccJZJJ,
  15: K.SuccZszz,
  19: K.SuccTianTi,
};
export const LOSS_KINDS: ByCode = {
  7: K.FailZszz,
  11: K.FailCommon,
  12: K.FailHelp,
  13: K.FailFieldBoss,
  14: K.FailRecharge,
  15: K.FailJJC,
  16: K.FailWZZB,
  17: K.FailJZJJ,
  20: K.FailTianTi,
};
export const SWEEP_KINDS: ByCode = { 7: K.SuccJJCSweep };

export const DREAM_LAND_FIGHTS: readonly number[] = [T.HJ_FB_HS, T.HJ_FB_SS, T.HJ_FB_TX, T.HJ_FB_XT];
export const PEAK_FINALS: readonly number[] = [T.DFJJ_YX, T.DFJJ_TT];
export const DOMAIN_DUELS: readonly number[] = [T.SY_PVE, T.SY_PVP, T.SY_LM_Nomrall, T.SY_LM_Elite];
export const DOMAIN_FIGHTS: readonly number[] = [...DOMAIN_DUELS, T.SY_ZYSS];
/** At the demon gate. */
export const GATE_FIGHTS: readonly number[] = [T.YM_XG, T.YM_JYG, T.YM_BOSS];

/** The fights whose win gets the stage panel instead of the plain one. */
export const STAGE_LIKE_FIGHTS: readonly number[] = [
  T.STAGE_BOSS,
  T.Zoo_PVE,
  T.Code8,
  T.Code11,
  T.Code13,
  T.Code34,
  T.Boss_Multi,
  T.Code61,
  T.Boss_Personal,
  T.Boss_Vip,
  T.Code209,
  T.Code211,
  T.Code221,
  T.Code222,
  T.Code235,
  T.Code237,
  T.Code251,
  T.Tower,
  T.TianXian,
  T.ZhanShen,
  T.XianTong,
  T.JianHun,
  T.FB_ZD_JJ,
  T.FB_ZD_LQ,
  T.FB_ZD_PetZB,
  T.FB_ZD_XingTu,
  T.YJZD_PVP,
  T.YJZD_Scene1_PVP,
  T.YJZD_Scene2_PVP,
  T.YJZD_Scene3_PVP,
  T.TXQY,
  T.Boss_FS_Cha,
  T.Cross_Boss_Pet,
  T.Boss_Jd_PVP,
  T.XLSL_FB,
  T.QieCuo,
  ...PEAK_FINALS,
  ...DREAM_LAND_FIGHTS,
  ...DOMAIN_FIGHTS,
  ...GATE_FIGHTS,
];

/** The prefab name that a kind records, which also tells its route. */
export const ROUTE = {
  success: 'p/com/batRst/BatSuc',
  failure: 'p/com/batRst/BatFal',
  arena: 'p/com/batRst/BatJJC',
  kingContest: 'p/com/batRst/BatWZ',
  catch: 'p/com/batRst/CthPet',
} as const;

export interface PanelTexts {
  aimPrefabName: string;
  str_btnConfirm: string;
  str_title: string;
  str_titleBg: string;
  str_titleSpriteName: string;
}

const CLAIM = '领取奖励';
const TITLE = {
  rewards: 'labelImg/qxlTitle/hdjl',
  rewardsTall: 'labelImg/qxlTitle/hdjlt',
  growStronger: 'labelImg/qxlTitle/wybqt',
};

const success = {
  aimPrefabName: ROUTE.success,
  str_btnConfirm: CLAIM,
  str_title: TITLE.rewardsTall,
  str_titleBg: 'bg_jiesuan1',
  str_titleSpriteName: 'font_jiesuan_tzcg',
};
const failure = {
  aimPrefabName: ROUTE.failure,
  str_btnConfirm: '退出',
  str_title: TITLE.growStronger,
  str_titleBg: 'bg_jiesuan2',
  str_titleSpriteName: 'font_jiesuan_tzsb',
};
const arena = { aimPrefabName: ROUTE.arena, str_btnConfirm: CLAIM };
const kingContest = { aimPrefabName: ROUTE.kingContest, str_btnConfirm: '确定' };

/** A text that a line leaves out keeps the value of the result before. */
export const PANEL_TEXTS: readonly [kinds: BattleType[], texts: Partial<PanelTexts>][] = [
  [[K.SuccCommon, K.SuccRevenge, K.SuccRobbed, K.SuccFieldBoss, K.MarrySuc], success],
  [[K.EndCommon], { ...success, str_btnConfirm: '确定' }],
  [[K.GodSuc], { ...success, str_title: 'font_jiesuan_gxtg', str_titleSpriteName: 'font_jiesuan_qmcg' }],
  [[K.SuccGetPrize], { ...success, str_title: '', str_titleBg: 'bm_huodejiangli', str_titleSpriteName: '' }],
  [[K.FailCommon, K.FailRobbed, K.FailRevenge, K.FailHelp, K.FailRecharge, K.FailFieldBoss], failure],
  [[K.FieldBossEnd], { ...failure, str_titleBg: 'bg_jiesuan1', str_titleSpriteName: 'font_jiesuan_tzjs' }],
  [[K.SuccZszz, K.SuccJJC, K.SecondJJC, K.SuccJZJJ, K.SuccTianTi], { ...arena, str_title: TITLE.rewards }],
  [[K.SuccJJCSweep], { ...arena, str_title: TITLE.rewards, str_titleBg: 'bg_jiesuan1' }],
  [[K.FailZszz, K.FailJJC, K.FailJZJJ], { ...arena, str_title: TITLE.rewardsTall }],
  [[K.FailTianTi], arena],
  [[K.SuccWZZB], { ...kingContest, str_title: TITLE.rewards }],
  [[K.FailWZZB], { ...kingContest, str_title: TITLE.rewardsTall }],
];
