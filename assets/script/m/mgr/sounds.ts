/** Music indexes. */
export enum AudioBGUri {
  CreateRoleBG = 0,
  bg2 = 1,
  bg3 = 2,
  bg4 = 3,
  bg5 = 4,
  bg6 = 5,
  bg7 = 6,
  bg8 = 7,
  bg9 = 8,
  bg10 = 10,
}

/** Effect ids: rows of `effSound`. Skill tables name their sound by member name. */
export enum AudioEffectUri {
  effect1 = 0,
  effect12 = 1,
  effect13 = 2,
  effect14 = 3,
  effect15 = 4,
  effect16 = 5,
  effect17 = 6,
  effect18 = 7,
  /** The ordinary click. */
  effect19 = 8,
  /** The click that closes. */
  effect20 = 9,
  /** A fight is won. */
  effect21 = 10,
  /** A fight is lost. */
  effect22 = 11,
  effect23 = 12,
  effect24 = 13,
  effect25 = 14,
  effect27 = 15,
  effect28 = 16,
  /** Mail. */
  effect29 = 17,
  effect30 = 18,
  effect32 = 20,
  effect33 = 21,
  effect34 = 22,
  effect35 = 23,
  effect36 = 24,
  effect37 = 25,
  effect38 = 26,
  effect39 = 27,
  effect40 = 28,
  effect41 = 29,
  effect42 = 30,
  effect43 = 31,
  effect44 = 32,
  effect45 = 33,
  effect46 = 34,
  effect47 = 35,
  /** A fight begins. */
  effect48 = 36,
  effect49 = 37,
  effect50 = 38,
  effect51 = 39,
  effect52 = 40,
  effect53 = 41,
  effect54 = 42,
  effect55 = 43,
  effect56 = 44,
  effect57 = 45,
  effect58 = 46,
}

/** The one clip without a name among them: a task is done. */
export const TASK_DONE_SOUND = 19;

export interface MusicRow {
  Id: number;
  Name: string;
  /** The track's own volume factor, 0 to 1. */
  Vol: number | string;
}

/** By music index; serves before the tables have arrived and where they have no row. */
export const bgMusicBackup: readonly MusicRow[] = [
  { Id: 0, Name: 'BJ_daiji_01', Vol: 0.5 },
  { Id: 1, Name: 'tiangong', Vol: 0.5 },
  { Id: 2, Name: 'BJ_daiji_01', Vol: 0.5 },
  { Id: 3, Name: 'tiangong', Vol: 0.5 },
  { Id: 4, Name: 'BJ_daiji_01', Vol: 0.5 },
  { Id: 5, Name: 'BJ_zhandou_02', Vol: 0.2 },
  { Id: 6, Name: 'BJ_zhandou_02', Vol: 0.2 },
  { Id: 7, Name: 'BJ_zhandou_02', Vol: 0.2 },
  { Id: 8, Name: 'BJ_zhandou_02', Vol: 0.2 },
  { Id: 9, Name: 'BJ_zhandou_02', Vol: 0.2 },
  { Id: 10, Name: 'BJ_shenyu_01', Vol: 0.2 },
  { Id: 11, Name: 'BJ_daiji_Boss', Vol: 0.5 },
  { Id: 12, Name: 'tian_ting', Vol: 0.5 },
  { Id: 13, Name: 'long_gong', Vol: 0.5 },
  { Id: 14, Name: 'jingji1', Vol: 0.5 },
  { Id: 15, Name: 'yijie1', Vol: 0.5 },
];

const EFFECT_NAMES = [
  'YX_xian_skill_01',
  'YX_xian_skill_02',
  'YX_cwu_01',
  'YX_ren_skill_01',
  'YX_ren_skill_02',
  'YX_xlv_01',
  'YX_mo_skill_01',
  'YX_mo_skill_02',
  'YX_btn_01',
  'YX_btn_02',
  'YX_win_01',
  'YX_loss_01',
  'YX_newpid_01',
  'YX_uplv_01',
  'YX_dzao_01',
  'YX_buy_01',
  'YX_zhuanpan_01',
  'YX_mail_01',
  'YX_upzli_01',
  'YX_mling_01',
  'YX_xlv_02',
  'YX_cwu_02',
  'YX_lj',
  'YX_heiya',
  'YX_dbbj',
  'YX_maxBj',
  ...Array.from({ length: 21 }, (_, index) => `UI_effect${38 + index}`),
];

export const effSound = EFFECT_NAMES.map((name, index) => ({ path: `a/effectMusic/${name}`, vol: 1, index }));
