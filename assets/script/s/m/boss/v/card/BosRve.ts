import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ReminderCard } from '../../ReminderCard';

/** The lobby's card of a marked boss that has come back. */
export class BosRve extends CmpBse {
  icon!: Sprite;
  nick!: Label;

  draw(monsterId: number): void {
    const monster = Config.I.Cfg_Monster_Data[monsterId];
    this.nick.string = monster?.Name ?? '';
    if (monster) setSprite(this.icon, `i/m/pHdIcn/${monster.AnimId}`);
  }

  go(): void {
    ReminderCard.I.go();
  }

  dismiss(): void {
    ReminderCard.I.close(false);
  }
}
