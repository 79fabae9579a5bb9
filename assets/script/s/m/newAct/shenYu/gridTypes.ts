/** What the kinds of the map's cells are called, cost and show. */
import { Config, type Row } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { jsonList } from '#m/uts/records';
import { Camp, GridType, OperType } from './SYConfig';

export type SectionRow = Row<'Cfg_SectionMap_Data'>;

/** Of a level in the table: that of the world today. */
const WORLD_LEVEL = -1;
const PICTURES = 'i/m/newAct/shenYu';
const BUILDINGS = `${PICTURES}/build/`;
const CAMP_COLORS: Record<number, string> = { 1: '#fd9f18', 2: '#d135ed', 3: '#00a3e8', 4: '#ffe125' };

const SECTIONS: Partial<Record<GridType, number>> = {
  [GridType.City]: 5101,
  [GridType.CheckPoint]: 5201,
  [GridType.GentingTemple]: 5301,
};
for (const [first, last, section] of [
  [GridType.Grass1, GridType.Grass6, 1001],
  [GridType.Feng, GridType.Yue, 5102],
  [GridType.Altar_1, GridType.Altar_9, 5401],
  [GridType.Boss1, GridType.Boss4, 5501],
]) {
  for (let type = first; type <= last; type++) SECTIONS[type as GridType] = section + type - first;
}

const OPERATION_ICONS: Record<number, string> = {
  [OperType.Attack]: 'btn_gongji',
  [OperType.Seize]: 'btn_qiangzhan',
  [OperType.Share]: 'btn_fenxiang',
  [OperType.Prayer]: 'btn_qidao',
  [OperType.Help]: 'btn_shuoming',
  [OperType.Capture]: 'btn_zhanling',
  [OperType.Forgo]: 'btn_fangqi',
};
const BEAST_PLATES: Record<number, string> = {
  [GridType.Boss1]: 'font_shenshouab',
  [GridType.Boss2]: 'font_shenshounz',
  [GridType.Boss3]: 'font_shenshouds',
  [GridType.Boss4]: 'font_shenshouzq',
};
const SITE_NAMES: Record<number, string> = {
  [GridType.Dragon]: '龙脉',
  [GridType.Teleport]: '传送阵',
  [GridType.SearchBoss]: '探索首领',
  [GridType.SearchCollect]: '采集点',
  [GridType.SearchSoulWell]: '灵魂井',
};

const picture = (name: string | undefined) => (name ? `${PICTURES}/${name}` : '');
const within = (first: GridType, last: GridType) => (type: number) => type >= first && type <= last;

export const isGrass = within(GridType.Grass1, GridType.Grass6);
export const isAltar = within(GridType.Altar_1, GridType.Altar_9);
export const isCity = within(GridType.City, GridType.Yue);
export const isBoss = within(GridType.Boss1, GridType.Boss4);
export const isSearchBuild = within(GridType.SearchBoss, GridType.SearchSoulWell);
export const isCheckPoint = (type: number) => type === GridType.CheckPoint;
export const isGentingTemple = (type: number) => type === GridType.GentingTemple;

/** The row of `Cfg_SectionMap`; undefined for sites that come and go. */
export function gidToCfgId(type: number): number | undefined {
  return SECTIONS[type as GridType];
}

/** Grades are folded into the first of their family. */
export function getGidType(type: GridType): GridType {
  if (isAltar(type)) return GridType.Altar_1;
  if (isGrass(type)) return GridType.Grass1;
  return isBoss(type) ? GridType.Boss1 : type;
}

/** The land whose rules hold for a site of the exploration. */
export function getRealGid(type: GridType): GridType {
  return isSearchBuild(type) ? GridType.Grass1 : type;
}

export function gGidConfig(type: number): SectionRow | undefined {
  return Config.I.Cfg_SectionMap_Data[gidToCfgId(type) ?? 0];
}

export const gName = (type: number) => gGidConfig(type)?.Name ?? SITE_NAMES[type] ?? '';
export const getGridTypeName = gName;
export const gFunction = (type: number) => gGidConfig(type)?.Function ?? '';
/** Of the marker, as "x|y". */
export const gOffset = (type: number) => gGidConfig(type)?.Offset ?? '';
/** The camp that such a building belongs to. */
export const gHorde = (type: number) => gGidConfig(type)?.Horde ?? 0;
export const gBeastSeal = (type: number) => gGidConfig(type)?.BeastSeal ?? '';
export const gBeastBuff = (type: number) => gGidConfig(type)?.BeastBuff ?? '';
/** Message ids, joined by "|". */
export const gHelp = (type: number) => gGidConfig(type)?.Help ?? '';
/** Action points: of taking a cell, and of a prayer there. */
export const gAttackUse = (type: number) => gGidConfig(type)?.AttackUse ?? 0;
export const gExtractUse = (type: number) => gGidConfig(type)?.ExtractUse ?? 0;
/** The god position that a prayer there needs. */
export const gGodId = (type: number) => gGidConfig(type)?.GodId ?? 0;
export const gSettleTime = (type: number) => gGidConfig(type)?.SettleTime ?? 0;
/** `[[refresh id, weight]]` as JSON. */
export const gMonsterId = (type: number) => gGidConfig(type)?.MonsterId ?? '[]';
/** The refresh id of what stands there first; 0 for nothing. */
export const guardOf = (type: number) => jsonList<[refreshId: number, weight: number]>(gMonsterId(type))[0]?.[0] ?? 0;

/** The attributes of a monster's set at a level. */
export const getAttrMCfg = (attrId: number, level: number) => Config.I.Cfg_Attr_Monster_Data[attrId]?.[level];

/** Of what stands guard on the map. */
export function guardValues(refreshId: number) {
  const row = Config.I.Cfg_Refresh_Data[refreshId];
  if (!row) return undefined;
  const level = row.MonsterLevel === WORLD_LEVEL ? (Game.I.worldLevelInfo?.WorldLevelOfToday ?? 1) : row.MonsterLevel;
  return getAttrMCfg(row.AttrId_Boss, level);
}

export const gOperIcon = (operation: number) => picture(OPERATION_ICONS[operation]);
export const getBossNamePath = (type: number) => picture(BEAST_PLATES[type]);
export const getIconPath = (type: number) => (gidToCfgId(type) ? BUILDINGS + gidToCfgId(type) : '');
/** The folder of the buildings' pictures; the id of the row follows. */
export const getBuildPath = () => BUILDINGS;
/** The name of a building's node. */
export const getBuildName = (type: number) => `build_${type}`;

export const getCityGidByCamp = (camp: number): GridType | 0 =>
  camp >= Camp.Feng && camp <= Camp.Yue ? GridType.Feng + camp - Camp.Feng : 0;
export const getCampCityGid = getCityGidByCamp;
export const getCityName = (camp: number) => gName(getCityGidByCamp(camp));
export const getCityTotem = (camp: number) => picture(`totem_${camp}`);
export const getCityTotemFrame = (camp: number) => picture(`totem_frame_${camp}`);
export const getCityTotemNamePath = (camp: number) => picture(`totem_name_${camp}`);
export const campColor = (camp: number) => CAMP_COLORS[camp] ?? '#ffffff';
