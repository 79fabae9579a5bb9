import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { realmFull } from '#m/uts/gameTexts';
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

/** Its text, and whether it is met. */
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
      return [`境界达到${realmFull(Param1, false)}`, role.d.RealmLevel > 0 && role.d.RealmLevel >= Param1];
    default:
      return undefined;
  }
}

/** A condition of another kind has no words, and bars the stage. */
export function conditionsOf(ids: string): Condition[] {
  return numbersOf(ids).map((id) => {
    const row = Config.I.Cfg_LimitCondition_Data[id];
    const [text, isMet] = (row && judge(row)) ?? ['', false];
    const mark = isMet ? '(已达成)' : '(未达成)';
    return { P1: text && text + mark, P2: '', P3: isMet };
  });
}
