import type { Sample } from '#m/cfg/tables/index';
import { MailFn } from '#s/m/mail/ids';
import { MatchFn } from '#s/m/match/ids';
import { RankFn } from '#s/m/rank/ids';
import { ZooFn } from '#s/m/sect/zoo/ids';
import { RENAME_CARD, RENAME_JADE, SetFn } from '#s/m/set/ids';
import { PortraitSkin } from '#s/m/set/PortraitSkin';
import { ITEM, SOURCE } from './items';
import { fn, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const FIRST_HEAD = 3111001;
export const FIRST_FRAME = 3112001;
export const FIRST_BUBBLE = 3113001;
const STAR_BONUS = 31101;

const heads = ['初心', '竹影', '沧海', '赤焰'].map((name, index) => ({
  Id: FIRST_HEAD + index,
  Name: `${name}头像`,
  Type: PortraitSkin.Head,
  AnimId: `head-${2 * index + 1}|head-${2 * index + 2}`,
}));

const frames = [
  { Name: '鎏金头像框' },
  { Name: '朱砂头像框' },
  { Name: '流光头像框', Level: 3, Dynamic: '1' },
  { Name: '虹霓头像框', Level: 1, Dynamic: '2' },
].map((frame, index) => ({
  Id: FIRST_FRAME + index,
  Type: PortraitSkin.HeadFrame,
  AnimId: `frame-${index + 1}`,
  ...frame,
}));

const bubbles = ['素笺', '碧波', '丹霞', '金风'].map((name, index) => ({
  Id: FIRST_BUBBLE + index,
  Name: `${name}聊天框`,
  Type: PortraitSkin.ChatFrame,
  AnimId: `bubble-${index + 1}`,
}));

const FIRST_ITEM = 105_310;

/** The first of each kind is everybody's, and adds nothing. */
export const Cfg_Skin = [heads, frames, bubbles].flatMap((skins, kind) =>
  skins.map((skin, at) => ({ ...skin, AttrId: at && STAR_BONUS, UnlockItem: FIRST_ITEM + 10 * kind + at })),
) satisfies Sample<'Cfg_Skin_Data'>;

const goods = (Id: number, picture: number, Name: string, Quality: number, Description: string) => ({
  Id,
  PicID: String(picture),
  Name,
  Quality,
  Description,
  Type: 2,
  TypeDes: 2,
  IsPlie: 1,
  FromID: String(SOURCE.shop),
});

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(RENAME_CARD, 105_304, '改名卡', 4, '可在【设置】中修改名字或性别。'),
  ...Cfg_Skin.map(({ UnlockItem: id, Name, AttrId }) => ({
    ...goods(id, id, Name, 2 + (id % 10), `可在【设置】中激活${Name}，或为其升星。`),
    ...(!AttrId && { FromID: '' }),
  })),
];

export const Cfg_ShopCity = [
  ...quickShop({ [RENAME_CARD]: RENAME_JADE }, ITEM.jade),
  ...shelf(MALL.looks, ITEM.jade, [
    { item: RENAME_CARD, price: RENAME_JADE },
    ...Cfg_Skin.filter(({ AttrId }) => AttrId).map(({ UnlockItem: item }) => ({ item, price: 60 * (1 + (item % 10)) })),
  ]),
];

export const Cfg_Config = settings({ SkinLevel_HeadFram: '10' });
export const Cfg_Config_Chat = settings({ Changeconsumption: `${RENAME_CARD}:1` });

export const SET_TAG = { badName: 105_300, nameTaken: 105_301, noGuard: 105_302, awayTooLong: 105_303 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: SET_TAG.badName, MSG: '这个名字不能使用' },
  { Id: SET_TAG.nameTaken, MSG: '这个名字已被占用' },
  { Id: SET_TAG.noGuard, MSG: '精灵过期，请续费' },
  { Id: SET_TAG.awayTooLong, MSG: '离开过久，托管已停止' },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  // It comes with the guard spirit, without which nothing is hosted.
  fn(SetFn.assistant, '游戏助手', 28),
  fn(MailFn.mail, '邮件'),
  fn(PortraitSkin.Head, '头像'),
  fn(PortraitSkin.HeadFrame, '头像框'),
  fn(PortraitSkin.ChatFrame, '聊天框'),
];

export const Cfg_Attribute = [{ Id: STAR_BONUS, Attr_1: 200, Attr_2: 20, Attr_3: 10 }];

/** How other players' records name the frames. */
export const Cfg_HeadFrameSkin: Sample<'Cfg_HeadFrameSkin_Data'> = [
  { Id: 102, Name: '朱砂头像框', AnimId: 'frame-2' },
  { Id: 103, Name: '流光头像框', AnimId: '1', IsJd: 1 },
  { Id: 104, Name: '虹霓头像框', AnimId: '2', IsJd: 1 },
];

/** All stand here, because the first row of a group is its heading. A task is listed once its function has a row. */
export const Cfg_GameAssistant: Sample<'Cfg_GameAssistant'> = [
  { Id: 100, Group: 1, Name: '首领' },
  { Id: 101, Group: 1, Name: '多人首领', FunId: 11052, Order: 1 },
  { Id: 102, Group: 1, Name: '世界首领', FunId: 11053, Order: 2 },
  { Id: 103, Group: 1, Name: '首领之家', FunId: 11054, Order: 3, AddSetState: 3 },
  { Id: 104, Group: 1, Name: '悬赏首领', FunId: 11056, Order: 10 },
  { Id: 105, Group: 1, Name: '极限挑战', FunId: 12801, Order: 11 },
  { Id: 110, Group: 1, Name: '凶兽岛', FunId: 14103, Order: 6 },
  { Id: 111, Group: 1, Name: 'Zorvan天界', FunId: 14105, Order: 7, AddSetState: 4 },
  { Id: 300, Group: 3, Name: '副本' },
  { Id: 301, Group: 3, Name: '试炼副本', FunId: 11152, Order: 1 },
  { Id: 302, Group: 3, Name: '组队副本', FunId: 11157, Order: 3 },
  { Id: 303, Group: 3, Name: '爬塔副本', FunId: 11153, Order: 4 },
  { Id: 304, Group: 3, Name: '秘境探险', FunId: 15051, Order: 5 },
  { Id: 307, Group: 3, Name: '仙林试炼', FunId: 14520, Order: 2, AddSetState: 6 },
  { Id: 500, Group: 5, Name: '日常' },
  { Id: 501, Group: 5, Name: '本服膜拜', Desc: '膜拜本服榜首，领取元宝', FunId: RankFn.worship, Order: 1 },
  { Id: 502, Group: 5, Name: '跨服膜拜', Desc: '膜拜跨服榜首，领取元宝', FunId: RankFn.crossServer, Order: 2 },
  { Id: 510, Group: 5, Name: '竞技场', Desc: '先争有奖的排名，再扫荡', FunId: MatchFn.arena, Order: 10 },
  { Id: 511, Group: 5, Name: '王者争霸', Desc: '打完剩余的匹配次数', FunId: MatchFn.king, Order: 11 },
  { Id: 512, Group: 5, Name: '灵兽园', Desc: '在灵兽园寻兽捕兽', FunId: ZooFn.park, Order: 12 },
  { Id: 600, Group: 6, Name: '领奖' },
  { Id: 601, Group: 6, Name: '收取邮件', Desc: '领取所有邮件的附件', FunId: MailFn.mail, Order: 1 },
];
