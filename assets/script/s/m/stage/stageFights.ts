/** The stage's fights begin by themselves, behind whatever the player is doing. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';

const STAGE_FIGHTS: readonly number[] = [BATTLE_TYPE.STAGE_BOSS, BATTLE_TYPE.STAGE_MONSTER];

/** A window that gives way to the fight that it leads to: it stays for those of the stage. */
export function closeForFight(view: CmpBse, when = () => true): void {
  E.I.addE(EId.On_FIGHT_STAR, ({ T }) => !STAGE_FIGHTS.includes(T) && when() && view.colse(), view);
}
