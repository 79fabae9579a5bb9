import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { RHead } from '#s/com/RHead';
import type { WarEnemy } from '#types/proto';

const NAME_LETTERS = 7;

/** An enemy's head on a war map. A tap attacks him. */
export class CwPHed extends CmpBse {
  head!: Node;
  detail!: Node;
  nick!: Label;

  private enemy?: WarEnemy | null;

  setData(enemy?: WarEnemy | null): void {
    const name = enemy ? WorldStrFormat(enemy.World) + enemy.Nick : '虚位以待';
    this.enemy = enemy;
    this.detail.active = !enemy;
    this.head.active = Boolean(enemy);
    this.nick.string = name.length > NAME_LETTERS ? `${name.slice(0, NAME_LETTERS)}..` : name;
    if (enemy) RHead.showOther(this.head, enemy.Head, enemy.HeadFrame);
  }

  tapped(): void {
    if (this.enemy) E.I.onE(EId.On_CityWNearbyItem, this.enemy);
  }
}
