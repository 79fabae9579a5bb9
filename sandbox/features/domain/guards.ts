import { DomainBuff } from '#s/m/newAct/shenYu/ids';
import { monster } from '#sandbox/features/boss/bosses';
import { type Combatant, type Player, tables } from '#sandbox/services';
import { sectionOf } from './land';
import { hasBuff } from './member';

/** The refresh of the monster that guards such a building; 0 for none. */
export const guardOf = (type: number) => Number(JSON.parse(sectionOf(type)?.MonsterId || '[]')[0]?.[0] ?? 0);

/** It is as strong as its table says. A horn weakens it. */
export function guardFor(player: Player, type: number): Combatant {
  const { MonsterIds = '', AttrId_Boss = 0, MonsterLevel = 0 } = tables.Cfg_Refresh_Data[guardOf(type)] ?? {};
  const set = tables.Cfg_Attr_Monster_Data[AttrId_Boss]?.[MonsterLevel];
  const horn = hasBuff(player, DomainBuff.horn) ? (tables.Cfg_GodBuff_Data[DomainBuff.horn]?.Param1 ?? 0) : 0;
  const share = 1 - horn / 100;
  return monster(Number(MonsterIds), {
    hp: set?.Attr_1 ?? 1,
    atk: (set?.Attr_2 ?? 1) * share,
    def: (set?.Attr_3 ?? 0) * share,
  });
}
