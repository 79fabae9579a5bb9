import { Config } from '#m/cfg/Config';
import { realmColor } from '#m/uts/colors';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';

const INCREASE_KINDS: Record<number, string | undefined> = {
  11: '所有经验',
  12: '离线经验',
  13: '挂机经验',
  14: '其他经验',
  21: '所有银两',
  22: '离线银两',
  23: '挂机银两',
  24: '其他银两',
};

const ROLE_PARTS = ['武器', '护肩', '护腕', '项链', '戒指', '头盔', '衣服', '腰带', '裤子', '鞋子'];
const PARTS_BY_FAMILY: Record<number, string[] | undefined> = {
  0: ROLE_PARTS,
  1: ROLE_PARTS,
  2: ROLE_PARTS,
  4: ['鳞甲', '兽角', '凶瞳', '利爪', '獠牙'],
  5: ['武器', '头饰', '衣甲', '腰带', '裙甲', '靴子'],
  8: ROLE_PARTS,
  10: ['武器', '头饰', '衣甲', '靴子'],
  11: ['铠甲', '项圈', '护符', '披风'],
};

export function getNInceaseT(kind: number): string {
  return INCREASE_KINDS[kind] ?? '';
}

/** The name of an equipment part, counted from 1. */
export function gPName(part: number, family = 2): string {
  return PARTS_BY_FAMILY[family]?.[part - 1] ?? `部位${part}`;
}

export function realmFull(realmLevel: number, rich = true): string {
  const row = Config.I.Cfg_RealmLevel_Data[realmLevel];
  const order = row && Config.I.Cfg_RealmOrder_Data[row.RealmLevel];
  if (!order) return '';
  const name = `${row.RealmName}·${row.RealmPeriod}`;
  if (!rich) return name;
  return `${inGreen(`${order.RealmLevel}阶`)}<color=${realmColor(order.RealmQuality)}>[${name}]</c>`;
}

export function realmm(realmLevel: number): string {
  return Config.I.Cfg_RealmLevel_Data[realmLevel]?.RealmName ?? '';
}

/** The tier's name and the level within it. */
export function gtVpNl(vipLevel: number): { N: 'VIP' | 'SVIP'; L: number } {
  return vipLevel > LAST_PLAIN_VIP ? { N: 'SVIP', L: gtSVIP(vipLevel) } : { N: 'VIP', L: vipLevel };
}

export function gtSVIP(vipLevel: number): number {
  return Math.max(0, vipLevel - LAST_PLAIN_VIP);
}
