import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { realmm } from '#m/uts/gameTexts';
import { numbersOf } from '#m/uts/itemTexts';
import { compareRebornBreak } from '#m/uts/packedNumbers';

/** A condition in two texts, and whether it is met. */
export interface Condition {
  P1: string;
  P2: string;
  P3: boolean;
}

enum Kind {
  level = 2,
  rebirth = 23,
  realm = 24,
}

function judge({ ConditionFunc, Param1, Param2 }: Row<'Cfg_LimitCondition_Data'>): [string, boolean] | undefined {
  const role = RoleM.I;
  switch (ConditionFunc) {
    case Kind.level:
      return [`角色达到${Param1}级`, role.getLevel() >= Param1];
    case Kind.rebirth:
      return [
        `角色达到${Param1}转${Param2}重`,
        compareRebornBreak(role.getReborn(), role.getBreak(), Param1, Param2) >= 0,
      ];
    case Kind.realm:
      return [`境界达到${realmm(Param1)}`, role.d.RealmLevel > 0 && role.d.RealmLevel >= Param1];
    default:
      return undefined;
  }
}

/** A condition that this client cannot word is left to the server: it would else bar the stage without a reason. */
export function conditionsOf(ids: string): Condition[] {
  return numbersOf(ids).flatMap((id) => {
    const row = Config.I.Cfg_LimitCondition_Data[id];
    const verdict = row && judge(row);
    if (!verdict) {
      console.warn(`stage condition ${id} is of no known kind`);
      return [];
    }
    const [text, isMet] = verdict;
    return { P1: text + (isMet ? '(已达成)' : '(未达成)'), P2: '', P3: isMet };
  });
}
