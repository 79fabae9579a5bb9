import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { FUNID } from '#m/mgr/Link';
import { FayBoyFn } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { PetFn } from '#s/m/pet/ids';
import { BonusKind, CODEX_RULES, SHSJT_TYPE } from '#s/m/shsjt/ids';
import { Cfg_Partner } from './fayBoy';
import { Cfg_Hero } from './hero';
import { ITEM } from './items';
import { WAR_GODS } from './mars';
import { Cfg_Alien } from './rahi';
import { fn, range, setOf } from './rows';
import { STAR_ITEM } from './starChart';

/** What one step of a companion's growth earns, and what one level takes. */
export const CODEX_POINTS = 10;
export const CODEX_TAG = { notOwned: 112_310, fewPoints: 112_311, noRewards: 112_312 };

const SETS = 11_231_000;
const LEVELS = 5;
const PLAIN_DRAGON = 1_701_001;
const { Pet, Fairy, WarriorSkin, Hero, FairyBoy, Dragon, Beast } = SHSJT_TYPE;

/** Where the points are earned, and by what. */
const LINES: [type: SHSJT_TYPE, functionId: number, deed: string][] = [
  [Pet, PetFn.awakening, '觉醒'],
  [Fairy, FuncType.Fairy, '升星'],
  [WarriorSkin, FuncType.Warrior, '升星'],
  [Hero, FuncType.Hero, '升星'],
  [FairyBoy, FayBoyFn.stage, '进阶'],
  [Dragon, FuncType.DrgTrain, '升星'],
  [Beast, FuncType.YIShow, '升级'],
];

const ofType = (Type: SHSJT_TYPE, rows: readonly { Id?: number; Name?: string }[]) =>
  rows.map(({ Id, Name }) => ({ Type, PartnerId: Id, Name }));
const figures = (kind: 'pet' | 'heavenlyFairy', ids: number[]) =>
  ids.map((Id) => ({ Id, Name: rosterOf(kind).find(({ id }) => id === Id)?.name }));

const CHAPTERS = [
  [...ofType(Pet, figures('pet', [7003, 7004, 7009])), ...ofType(Beast, Cfg_Alien.slice(0, 2))],
  [...ofType(Fairy, figures('heavenlyFairy', [8103, 8105, 8106])), ...ofType(FairyBoy, Cfg_Partner)],
  [
    ...ofType(WarriorSkin, WAR_GODS.slice(-2)),
    ...ofType(Hero, Cfg_Hero.slice(0, 2)),
    ...ofType(Dragon, [{ Id: PLAIN_DRAGON, Name: '神龙' }]),
  ],
];

export const ENTRIES = CHAPTERS.flatMap((entries, at) =>
  entries.map((entry, Order) => ({
    ...entry,
    Id: 10 * (at + 1) + Order + 1,
    ViewSubId: at + 1,
    Order,
    ImgTextId: entry.Type,
  })),
);

export const Cfg_ImgView: Sample<'Cfg_ImgView'> = ENTRIES;

export const Cfg_ImgViewSub: Sample<'Cfg_ImgViewSub'> = range(CHAPTERS.length).map((Id) => ({
  Id,
  FuncID: Id < 3 ? FUNID.SHSJT_TuJian : FUNID.SHSJT_Chapter,
  TabBgRes: `tab_${Id}`,
  TabNameRes: `name_${Id}`,
}));

export const Cfg_ImgViewUpgrade: Sample<'Cfg_ImgViewUpgrade'> = ENTRIES.flatMap(({ Id, Type, ViewSubId }) =>
  range(LEVELS).map((Level) => ({
    Id,
    Level,
    NeedCount: Level > 1 ? CODEX_POINTS : 0,
    AttrId: SETS + 10 * ViewSubId + Level,
    PerAttr: `${Type === FairyBoy ? BonusKind.partner : BonusKind.entry}:${350 * Level}`,
    Rewards: `${ITEM.jade}:${20 * Level}|${STAR_ITEM.dust}:50`,
  })),
);

export const Cfg_Attribute = range(CHAPTERS.length).flatMap((chapter) =>
  range(LEVELS).map((level) => setOf(SETS + 10 * chapter + level, (60 + 20 * chapter) * level)),
);

export const Cfg_ImgUpgradePoint: Sample<'Cfg_ImgUpgradePoint'> = LINES.map(([Type, UpClientFuncId]) => ({
  Type,
  UpClientFuncId,
  PerParamName: '{0}图鉴属性',
  Text1: '获得【{0}】后可激活图鉴',
  PerParamDesc: '按比例提升该图鉴的全部属性。\n图鉴等级越高，加成越多。',
}));

export const Cfg_ImgText: Sample<'Cfg_ImgText'> = LINES.map(([ImgTextId, , deed]) => ({
  ImgTextId,
  Text2: `【{0}】每次${deed}可获得${CODEX_POINTS}点`,
}));

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FUNID.SHSJT, '山海', 95, { UI: FUNID.SHSJT_TuJian, ShowLv: 40 }),
  fn(FUNID.SHSJT_TuJian, '山海图鉴', 95, { ShowLv: 40 }),
  fn(FUNID.SHSJT_Chapter, '山海篇章', 100, { UI: 0, ShowLv: 40 }),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CODEX_TAG.notOwned, MSG: '尚未获得该伙伴' },
  { Id: CODEX_TAG.fewPoints, MSG: '未满足升级条件' },
  { Id: CODEX_TAG.noRewards, MSG: '暂无可领取的奖励' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CODEX_RULES,
    MSG: '1.获得对应的伙伴后，即可激活图鉴。\n2.培养该伙伴可获得升级点数，用来提升图鉴等级。\n3.图鉴每升1级都有奖励，奖励可累计。\n4.拖动画卷或点击头像，可切换图鉴。',
  },
];
