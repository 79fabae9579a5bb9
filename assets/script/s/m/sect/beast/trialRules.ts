/** What the tables say of the god beast and its trial. */
import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import { weakeningOf } from './rules';

export const layers = () => rowsOf(Config.I.Cfg_SectGodAnimalRefresh_Data);
export const layerRow = (layer: number) => Config.I.Cfg_SectGodAnimalRefresh_Data[layer];
export const debuffs = () => Config.I.Cfg_AGDebuff_Data;
export const topLevel = () => Math.max(0, ...Config.I.Cfg_SectGodAnimalSkill_Data.map(({ Level }) => Level));

/** In percent; undefined for a count that no row holds. */
export function weakening(passes: number): number | undefined {
  const weak = weakeningOf(Config.I, passes);
  return weak === undefined ? weak : weak / 100;
}

/** By slot, the levels of its skill. */
export function skillSlots() {
  const rows = Config.I.Cfg_SectGodAnimalSkill_Data;
  return [...new Set(rows.map(({ SkillId }) => SkillId))].map((id) => rows.filter(({ SkillId }) => SkillId === id));
}

export function showBeast(holder: Node, form: number): void {
  const row = Config.I.Cfg_Monster_Data[Config.I.Cfg_SectBoss_Data[form]?.BossId ?? 0];
  holder.clearChildren();
  if (row) holder.addChild(new AiaCom(row.AnimId, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK));
}
