/** What the tables say of battle positions, cultivation and type changes. */
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { gtVpNl } from '#m/uts/gameTexts';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { stringOutput } from '#m/uts/texts';
import { inYellow } from '#m/uts/tints';
import type { Pet2 } from '#types/proto';
import { TrainKind } from './ids';

const white = (text: string) => stringOutput(text, '#ffffff');

/** Reads "key:value|key:value"; a missing key is 0. */
function valuesOf(text: string, ...keys: number[]): number[] {
  const pairs = str2Array(text);
  return keys.map((key) => pairs.find(({ a }) => a === key)?.b ?? 0);
}

export function meetsPosition(condition: string, role: { level: number; rebirths: number; vip: number }): boolean {
  const [level, rebirths, vip] = valuesOf(condition, 1, 2, 3);
  return (role.level >= level && role.rebirths >= rebirths) || (vip > 0 && role.vip >= vip);
}

/** Whether a battle position is open, and its condition as rich text. */
export function positionState(position: number): { b: boolean; s: string } {
  const row = Config.I.Cfg_PosUnlock_Data[position];
  if (!row) return { b: false, s: '' };
  const [level, rebirths, vip] = valuesOf(row.Condition, 1, 2, 3);
  const { N, L } = gtVpNl(vip);
  const ways = [
    level || rebirths ? white('主角') + inYellow(level ? `${level}级` : `${rebirths}转`) : '',
    vip ? inYellow(N + L) + white('直接开启') : '',
  ];
  const role = { level: RoleM.I.getLevel(), rebirths: RoleM.I.getReborn(), vip: RoleM.I.d.VipLevel };
  return { b: meetsPosition(row.Condition, role), s: ways.filter(Boolean).join(white('或者\n')) };
}

/** 1 growth, 2 talents. */
export const trainItem = (which: number) => numbersOf(Config.I.Cfg_Config_Pet2_D.TrainItems)[which - 1] ?? 0;
export const expItem = (which: number) => numbersOf(Config.I.Cfg_Config_Pet2_D.ExpItems)[which - 1] ?? 0;
export const itemRow = (itemId: number, kind: TrainKind = 0) => Config.I.Cfg_Pet2Item[itemId]?.[kind];
export const rebirthRow = (rarity: number, rebirths: number) => Config.I.Cfg_Pet2Reborn[rarity]?.[rebirths];

const TRAINED = ['Grow', 'ATalent', 'DTalent', 'HTalent'] as const;

/** `nw` of `mx`; `b` once at the cap; `d` is the range that one item adds. */
export function trainState(pet: Pet2, kind: TrainKind): { b: boolean; d: string; nw: number; mx: number } {
  const isGrowth = kind === TrainKind.Grow;
  const unit = isGrowth ? WHOLE : 1;
  const value = pet[TRAINED[kind]];
  const cap = pet[`Max${TRAINED[kind]}`];
  const ends = itemRow(trainItem(isGrowth ? 1 : 2), kind)?.Positive_Zone.split(':') ?? [];
  return { b: value >= cap, d: ends.map((end) => Number(end) / unit).join('~'), nw: value / unit, mx: cap / unit };
}

/** What a change into that type asks: quality, rebirths, level, full talents, full growth. */
export function changeNeeds(petType: number) {
  const { PetChange1, PetChange2 } = Config.I.Cfg_Config_Pet2_D;
  const [qua, trs, lv, fullP, fullG] = valuesOf({ 6: PetChange1, 5: PetChange2 }[petType] ?? '', 1, 2, 3, 4, 5);
  return { qua, trs, lv, fullP, fullG };
}
