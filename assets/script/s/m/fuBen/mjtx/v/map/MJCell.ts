import { act, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { YJFBGrid } from '#types/proto';
import { showBoss } from '../../../v/showBoss';
import { GRID_ART } from '../../ids';
import { MJTXM } from '../../MJTXM';

const LIFT_SECONDS = 0.3;

/** A cell of the grid: under fog until the role has seen it, then with its event. */
export class MJCell extends CmpBse {
  fog!: Node;
  iEvent!: Sprite;
  nEvent!: Node;

  isFoggy = true;

  setData({ EventId }: YJFBGrid, delay: number, animate: boolean): void {
    const event = MJTXM.I.gEventCfg(EventId);
    this.iEvent.node.active = Boolean(event && !event.AnimId);
    if (event && !event.AnimId) setSprite(this.iEvent, `${GRID_ART}img_dj${event.EventType}`);
    showBoss(this.nEvent, event?.AnimId);
    if (!this.isFoggy) return;
    this.isFoggy = false;
    const lift = act.parallel(act.fadeOut(LIFT_SECONDS), act.moveBy(LIFT_SECONDS, 0, 30));
    if (animate) this.fog.runAction(act.sequence(act.wait(delay), lift));
    else this.fog.active = false;
  }
}
