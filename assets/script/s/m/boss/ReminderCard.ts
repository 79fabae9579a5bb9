import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { createUi } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { LobDf } from '#s/m/main/LobDf';
import { CardKind } from './ids';

/** Keeps the lobby's one card of a boss that has come back. `BosRve` draws it. */
export class ReminderCard {
  static get I(): ReminderCard {
    return single(ReminderCard);
  }

  type = CardKind.none;
  /** The monster that is shown. */
  bossId = 0;

  private nodeUI: Node | null = null;
  private fgtCall: (() => void) | null = null;
  private clsCall: (() => void) | null = null;

  init(): void {
    E.I.addE(EId.On_ChangeScene, () => this.close(false), this);
  }

  show(bossId: number, fgtCall: () => void, clsCall: () => void, type: CardKind): void {
    const parent = LobDf.I?.bosRveTop;
    if (!parent) return;
    if (type !== this.type) this.clsCall?.();
    this.bossId = bossId;
    this.type = type;
    this.fgtCall = fgtCall;
    this.clsCall = clsCall;
    if (this.nodeUI?.isValid) Views.BosRve.of(this.nodeUI)?.draw(bossId);
    else createUi({ prefabName: 'p/m/boss/com/BosRve', parent, callFunc: (node) => this.take(node) });
  }

  go(): void {
    this.fgtCall?.();
    this.close(true);
  }

  close(goesOn: boolean): void {
    if (!goesOn) this.clsCall?.();
    this.nodeUI?.destroy();
    this.nodeUI = null;
    this.bossId = 0;
    this.type = CardKind.none;
    this.fgtCall = null;
    this.clsCall = null;
  }

  /** Takes a card of this kind away without its callback. False when none is up. */
  drop(type: CardKind): boolean {
    if (type !== this.type) return false;
    this.close(true);
    return true;
  }

  /** While the layout loaded, the card may have been closed, or another made. */
  private take(node: Node): void {
    if (this.type === CardKind.none || this.nodeUI?.isValid) {
      node.destroy();
      return;
    }
    this.nodeUI = node;
    Views.BosRve.of(node)?.draw(this.bossId);
  }
}
