import { CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import type { AtkUnit, FightEffect, FightStep } from '#types/proto';

/** `ForObj` and `Result` of an effect kind's row. */
export const FOR = { tally: 0, actor: 1, target: 2 } as const;
export const RESULT = { harm: -1, healing: 1 } as const;

const resultOf = (effect: FightEffect) => Config.I.Cfg_ClientSkill_Data[effect.K]?.Result;

export const hasEffectType = (effects: readonly FightEffect[], ...kinds: number[]) =>
  effects.find((effect) => kinds.includes(effect.K));

export const startsWith = (entry: AtkUnit, ...kinds: number[]) => kinds.includes(entry.E[0]?.K);

export function canKill({ E }: AtkUnit): boolean {
  return E.some((effect) => resultOf(effect) === RESULT.harm) || Boolean(hasEffectType(E, K.HuanHunPro, K.TianFa));
}

/** Plain healing raises nobody from the dead. */
export function revives({ E }: AtkUnit): boolean {
  return E.some(
    (effect) => effect.K === K.REVIVE || (resultOf(effect) === RESULT.healing && effect.K !== K.BACK_BLOOD),
  );
}

/** An entry that no blow was aimed at. */
export function isAtkBuffEff(entry: AtkUnit): boolean {
  return !canKill(entry) && !hasEffectType(entry.E, K.DUCK, K.PARRY, K.SHIELD_HURT, K.UN_HURT, K.HURT, K.FanJiDun);
}

/** The position that the actor runs to. A shield that it gives itself on the way does not count. */
export function aimOf({ P, U: [first, second] }: FightStep): number {
  if (!first) return P;
  return first.P === P && second && startsWith(first, K.SHIELD) ? second.P : first.P;
}

/** The entries in the groups that land together, in their order: a target that is hit again opens the next group. */
export function wavesOf(entries: readonly AtkUnit[]): AtkUnit[][] {
  const waves: AtkUnit[][] = [];
  for (const entry of entries) {
    const last = waves.at(-1);
    if (last && !last.some(({ P }) => P === entry.P)) last.push(entry);
    else waves.push([entry]);
  }
  return waves;
}
