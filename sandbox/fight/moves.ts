import type { CLIENT_SHOW_TYPE } from '#m/cfg/battleKinds';
import { tables } from '#sandbox/services/tables';
import { SKILL } from '#table/battle';
import { AWAKENED_SKILLS } from '#table/petAwaken';

export type Ailment = 'burn' | 'slow' | 'stun';

/** What a skill does by the sandbox's rules. */
export interface Move {
  id: number;
  does: 'harm' | 'heal' | 'shield' | 'summon' | 'revive';
  /** Of the attack; for a revival, of the target's health. */
  share: number;
  targets: number;
  /** Rounds until it can be used again; 0 for a plain attack. */
  rest: number;
  /** The first round in which it can be used. */
  from: number;
  acts: number;
  ailment?: Ailment;
  /** The share of the damage that heals the attacker. */
  drain?: number;
  /** Of being used when it is ready; certain when absent. */
  chance?: number;
  /** The effect that announces it. */
  caption?: CLIENT_SHOW_TYPE;
}

const RULES: Record<number, Partial<Move>> = {
  [SKILL.strike]: { rest: 0 },
  [SKILL.claw]: { rest: 0 },
  [SKILL.slash]: { rest: 0 },
  [SKILL.thunder]: { ailment: 'stun' },
  [SKILL.flame]: { ailment: 'burn' },
  [SKILL.poison]: { ailment: 'burn' },
  [SKILL.frost]: { ailment: 'slow' },
  [SKILL.bloodBlade]: { drain: 0.3, from: 2 },
  [SKILL.spring]: { does: 'heal' },
  [SKILL.shield]: { does: 'shield', rest: 4 },
  [SKILL.summon]: { does: 'summon' },
  [SKILL.revive]: { does: 'revive', rest: 6 },
  [SKILL.flurry]: { acts: 2 },
  [SKILL.judgement]: { from: 3, rest: 5 },
};

export function moveOf(id: number): Move {
  const awakened = AWAKENED_SKILLS.find((skill) => skill.id === id);
  if (awakened) return { ...moveOf(awakened.base), id, share: awakened.percent / 100 };
  const targets = tables.Cfg_Skill_Data[id]?.TargetNum;
  const level = tables.Cfg_SkillData2_Data[`${id}_1`];
  if (!targets || !level) throw new Error(`there is no skill ${id}`);
  return {
    id,
    does: 'harm',
    share: Number(level.Param1.split('|')[0].split(':').at(-1)) / 100,
    targets,
    rest: 3,
    from: 1,
    acts: 1,
    ...RULES[id],
  };
}
