import type { Sample } from '#m/cfg/tables/index';
import { PortraitSkin } from '#s/m/set/PortraitSkin';

export const FIRST_HEAD = 3111001;
export const FIRST_FRAME = 3112001;
const STAR_BONUS = 31101;

const heads = ['初心', '竹影', '沧海', '赤焰'].map((name, index) => ({
  Id: FIRST_HEAD + index,
  Name: `${name}头像`,
  Type: PortraitSkin.Head,
  AnimId: `head-${2 * index + 1}|head-${2 * index + 2}`,
  AttrId: index ? STAR_BONUS : 0,
}));

const frames = [
  { Name: '鎏金头像框' },
  { Name: '朱砂头像框', AttrId: STAR_BONUS },
  { Name: '流光头像框', AttrId: STAR_BONUS, Level: 3, Dynamic: '1' },
  { Name: '虹霓头像框', AttrId: STAR_BONUS, Level: 1, Dynamic: '2' },
].map((frame, index) => ({
  Id: FIRST_FRAME + index,
  Type: PortraitSkin.HeadFrame,
  AnimId: `frame-${index + 1}`,
  ...frame,
}));

export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = [...heads, ...frames];

export const Cfg_Attribute = [{ Id: STAR_BONUS, Attr_1: 200, Attr_2: 20, Attr_3: 10 }];

/** How other players' records name the frames. */
export const Cfg_HeadFrameSkin: Sample<'Cfg_HeadFrameSkin_Data'> = [
  { Id: 102, Name: '朱砂头像框', AnimId: 'frame-2' },
  { Id: 103, Name: '流光头像框', AnimId: '1', IsJd: 1 },
  { Id: 104, Name: '虹霓头像框', AnimId: '2', IsJd: 1 },
];

/** A task is listed once its function has a row. */
export const Cfg_GameAssistant: Sample<'Cfg_GameAssistant'> = [
  { Id: 100, Group: 1, Name: '首领' },
  { Id: 101, Group: 1, Name: '多人首领', FunId: 11052, Order: 1 },
  { Id: 102, Group: 1, Name: '世界首领', FunId: 11053, Order: 2 },
  { Id: 103, Group: 1, Name: '首领之家', FunId: 11054, Order: 3, AddSetState: 3 },
  { Id: 300, Group: 3, Name: '副本' },
  { Id: 301, Group: 3, Name: '试炼副本', FunId: 11152, Order: 1 },
  { Id: 307, Group: 3, Name: '仙林试炼', FunId: 14520, Order: 2, AddSetState: 6 },
];
