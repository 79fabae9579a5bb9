import type { Sample } from '#m/cfg/tables/index';
import { MedalFn } from '#s/m/medal/ids';
import { StageFn } from '#s/m/stage/ids';
import { ITEM } from './items';
import { goods, setOf, settings } from './rows';
import { MALL, shelf } from './shelves';

const TAB = { path: 1, fame: 2, season: 3, sword: 11, way: 12, glory: 21, bonds: 22 };
const SOURCE = { stage: 106_050, level: 106_051, medals: 106_052 };

export const Cfg_TitleTab: Sample<'Cfg_TitleTab_Data'> = [
  { Id: TAB.path, TabName: '修行' },
  { Id: TAB.fame, TabName: '威名' },
  { Id: TAB.season, TabName: '风雅' },
  { Id: TAB.sword, TabName: '剑道', TabId: TAB.path },
  { Id: TAB.way, TabName: '问道', TabId: TAB.path },
  { Id: TAB.glory, TabName: '扬名', TabId: TAB.fame },
  { Id: TAB.bonds, TabName: '情义', TabId: TAB.fame },
];

const earned = (source: number, ActiveDisplayLabel: string) => ({
  UnlockItem: 0,
  CanLevelUp: 0,
  SpecialFrom: String(source),
  ActiveDisplayLabel,
});

const TITLES: [name: string, quality: number, tab: number, rest?: Sample<'Cfg_SkinTitle'>[number]][] = [
  ['初入仙途', 1, TAB.path],
  ['斩妖除魔', 2, TAB.sword, earned(SOURCE.stage, '通关第50关所得')],
  ['御剑乘风', 2, TAB.sword],
  ['名动一方', 3, TAB.glory],
  ['神仙眷侣', 4, TAB.bonds],
  ['富甲天下', 4, TAB.glory],
  ['一代宗师', 5, TAB.way, earned(SOURCE.level, '升至90级所得')],
  ['天下第一', 6, TAB.glory, { IsHide: 1 }],
  ['炼气化神', 2, TAB.way],
  ['道法自然', 3, TAB.way],
  ['羽化登仙', 5, TAB.way],
  ['剑胆琴心', 3, TAB.sword],
  ['义薄云天', 3, TAB.bonds],
  ['高山流水', 2, TAB.bonds],
  ['踏雪寻梅', 2, TAB.season],
  ['醉卧桃花', 3, TAB.season],
  ['月下独酌', 3, TAB.season],
  ['金秋折桂', 4, TAB.season],
  ['一剑凌云', 5, TAB.sword, { Dynamic: 300_401, Level: 3 }],
  ['天下无双', 6, TAB.glory, { Dynamic: 300_400, Level: 3 }],
];

export const TITLE = { novice: 300_101, slayer: 300_102, master: 300_107, cloudSword: 300_119 };

/** The item of a title. */
export const titleItem = (titleId: number) => titleId - 300_100 + 106_100;
const setId = (titleId: number) => titleId - 300_100 + 10_605_300;

export const Cfg_SkinTitle = TITLES.map(([Name, Quality, tab, rest], at) => {
  const Id = TITLE.novice + at;
  const category = Cfg_TitleTab.find((row) => row.Id === tab)?.TabId;
  const tabs = category ? { TabId2: category, TabId1: tab } : { TabId2: tab };
  const look = { Id, Name, Quality, SkinId: 100 * Quality + at, AnimId: String(Id) };
  return { ...look, ...tabs, CanLevelUp: 1, UnlockItem: titleItem(Id), AttrId: setId(Id), ...rest };
}) satisfies Sample<'Cfg_SkinTitle'>;

export const Cfg_Attribute = Cfg_SkinTitle.map(({ AttrId, Quality }) => setOf(AttrId, 10 * Quality ** 2 + 10));

const TITLE_DETAIL = 1;
export const Cfg_Item = Cfg_SkinTitle.filter(({ UnlockItem }) => UnlockItem).map(
  ({ Id: DetailId, UnlockItem, Name, Quality }) => ({
    ...goods(UnlockItem, Name, UnlockItem, Quality, `称号令牌，可在【角色-装扮】中激活或升级称号“${Name}”。`),
    DetailType: TITLE_DETAIL,
    DetailId,
  }),
);

export const Cfg_ShopCity = shelf(
  MALL.looks,
  ITEM.jade,
  Cfg_Item.map(({ Id, Quality }) => ({ item: Id, price: 20 * Quality ** 2 })),
);

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE.stage, Desc: '通关第50关', FuncId: StageFn.stage },
  { Id: SOURCE.level, Desc: '角色升至90级', FuncId: StageFn.stage },
  { Id: SOURCE.medals, Desc: '勋章任务', FuncId: MedalFn.medals },
];

export const MEDAL_SOURCE = SOURCE.medals;

export const Cfg_Config = settings({ SkinLevel_Title: '10' });

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20357,
    MSG: [
      '1.消耗称号令牌可激活称号，激活后属性永久生效，无需佩戴。',
      '2.所有已激活称号的属性可以叠加。',
      '3.再次消耗同名令牌可为称号升级，部分称号升级后会流光溢彩。',
      '4.同一时间只能佩戴一个称号。',
    ].join('\n'),
  },
];
