/** The attributes and suit texts of any player's alien beast. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import type { HSData } from '#types/proto';
import { gHsAttrs } from './huanshou/figures';
import { SuitEffect } from './ids';
import { type AlienRecord, plateSets, wornOf } from './rules';

const sum = (ids: readonly number[]) => Attribute.Sum(ids.map((id) => AttrModel.GetAttribute(id)));

/** Activation, level, and the illusion beast that it carries. */
export function alienAttrs(id: number, record: AlienRecord, attached?: HSData) {
  const level = Config.I.Cfg_AlienLevel[record?.Lev || 1];
  return [
    sum([Config.I.Cfg_Alien[id]?.ActiveAttr ?? 0]),
    sum([level?.AttrId ?? 0]),
    attached && gHsAttrs(attached),
  ] as const;
}

export function suitAttrs(record: AlienRecord) {
  const { suit, base, percent } = plateSets(Config.I, record);
  return [sum(suit), sum(base).mul(percent / WHOLE)] as const;
}

export function strengthAttrs(record: AlienRecord) {
  const { strength, master } = plateSets(Config.I, record);
  return [sum(strength), sum([master])] as const;
}

export const starAttrs = (record: AlienRecord) => sum(plateSets(Config.I, record).stars);

function effectText(kind: SuitEffect, { Id, AttrId, Percent, SkillId }: Row<'Cfg_MP_Suit'>): string {
  if (kind === SuitEffect.attributes && AttrId) return AttrModel.GetStr(AttrModel.GetAttribute(AttrId), 1, ' ', '+');
  if (kind === SuitEffect.percent && Percent) return `${Config.I.Cfg_MP[Id]?.Name ?? ''}基础战力 +${Percent / 100}%`;
  if (kind !== SuitEffect.skill || !SkillId) return '';
  return `【${Config.I.Cfg_Skill_Data[SkillId]?.SkillName ?? ''}】${SkillM.I.gDesc(SkillId, 1)}`;
}

export function suitInfo(plateId: number, record: AlienRecord, on = '#12a710', off = '#8D4A2C') {
  const count = wornOf(record).length;
  const steps = rowsOf(Config.I.Cfg_MP_Suit[plateId]).map((step) => {
    const lines = numbersOf(step.Effect).map((kind) => `${effectText(kind, step)}\n`);
    return `<color=${count >= step.Count ? on : off}>【${step.Count}件】${lines.join('')}</c>`;
  });
  return { str: steps.join(''), count };
}
