/*
 * Fills one boss row and shows its revival count-down. `setData` stores the revival time and calls
 * `uptPerS` at once, so a row given another boss doesn't keep the old count-down.
 */
import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { MiJingBoss } from '#types/proto';
import { BosFbnM } from '../../realm/BosFbnM';

/** A boss in the secret realm's list. */
export class BosFnI extends CmpBse {
  monsterICON!: Sprite;
  monsterName!: Label;
  levelStatus!: Label;
  /** Its parent is the count-down's box. */
  lastTime!: Label;
  redDot!: Node;
  selectNode!: Node;

  currTime = 0;
  onTap = () => {};

  setData(boss: MiJingBoss): void {
    const { LayerId, BossId, ReliveTimestamp } = boss;
    // A boss without config looks up monster 0; if that is missing too, the name is left out and
    // the icon stays unchanged.
    const monster = Config.I.Cfg_Monster_Data[BosFbnM.I.getBosCfg(LayerId, BossId)?.MonsterId ?? 0];
    if (monster) setSprite(this.monsterICON, `i/m/pHdIcn/${monster.AnimId}`);
    this.monsterName.string = `Lv.${LayerId}${monster?.Name ?? ''}`;
    this.levelStatus.string = `${LayerId}\n阶\n装\n备`;
    this.redDot.active = BosFbnM.I.calls(boss);
    this.currTime = ReliveTimestamp;
    this.uptPerS();
  }

  override uptPerS(): void {
    // A time of 0 or one already past counts as present: the count-down's box hides and the head
    // regains its colour.
    const isAway = this.currTime > Now();
    (this.lastTime.node.parent as Node).active = this.monsterICON.grey = isAway;
    if (isAway) this.lastTime.string = toDateFormat(this.currTime, 'i:s');
  }

  tapped(): void {
    this.onTap();
  }
}
