import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';

/** The `Type` of a skin. */
export const SKIN_TYPE = { role: 10, mount: 11, wing: 12, weapon: 13 } as const;

/** Values of `Show_Role_Title`: ten times the id of a still title, or the id of an animated one. */
export const TITLES = [...[1, 2, 3, 4, 5, 6, 7, 8].map((number) => (300_100 + number) * 10), 300_400, 300_401];

const gear = (kind: 'mount' | 'wing' | 'weapon') =>
  rosterOf(kind).map(({ id, name }) => ({ Id: id, Name: name, Type: SKIN_TYPE[kind], AnimId: String(id) }));

/** A role skin has the id of its man; the woman's figure is the next. */
const roleSkins = rosterOf('role')
  .filter(({ id }) => id % 2 === 1 && id > 1001)
  .map(({ id, name }) => ({ Id: id, Name: name, Type: SKIN_TYPE.role, AnimId: `${id}|${id + 1}` }));

export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = [...roleSkins, ...gear('mount'), ...gear('wing'), ...gear('weapon')];

export const Cfg_SkinSuit: Sample<'Cfg_SkinSuit_Data'> = [
  { Id: 1, Type: 2, SkinRequire: '1031|3005|4106|4006' },
  { Id: 2, Type: 1, SkinRequire: '1061', TitleY: '176:300' },
];

export const Cfg_FaZheng: Sample<'Cfg_FaZheng_Data'> = rosterOf('circle').map(({ id }) => ({ Id: id, AnimId: id }));

export const Cfg_Ride_Track: Sample<'Cfg_Ride_Track_Data'> = [{ Id: 1, Name: '踏火', AnimId: '5116' }];

/** The highest title has a taller picture. */
export const Cfg_SkinTitleNum: Sample<'Cfg_SkinTitleNum'> = [{ Id: 300_108, OffsetY: '164:304' }];

export const Cfg_King_Suit: Sample<'Cfg_King_Suit_Data'> = [{ Id: 1, WingResId: 4106 }];

export const Cfg_KingSuitConfig = [
  { CfgKey: 'KingWingSwitchTime', CfgValue: 10 },
  { CfgKey: 'KingWingLastTime', CfgValue: 20 },
];

/** The stone giant looms a little larger than it is drawn, except in panels. */
export const Cfg_Model_Scale: Sample<'Cfg_Model_Scale_Data'> = [
  { Type: 'pet', Id: 2102, Scale: 90, NoActLiist: '["show_s"]' },
];
