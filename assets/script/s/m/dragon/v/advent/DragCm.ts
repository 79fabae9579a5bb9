import type { Label, Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat } from '#m/uts/durations';
import { ProtoId } from '#types/proto';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { DragonTab } from '../../ids';

const FIGURE = 50001;

/** The advent: the countdown to the dragon's coming, and the button that calls it down. */
export class DragCm extends CmpBse {
  aniContent!: Node;
  time!: Label;
  clock!: Node;
  verb!: Label;

  override start(): void {
    DragonM.I.hasDragCm = true;
    this.aniContent.addChild(new AiaCom(FIGURE, ACTION_RES_TYPE.DRAGON, ACTION_DIRECT.SHOW));
    this.tick();
    this.every(1000, this.tick);
    E.I.hear(ProtoId.S2CSLFallOK_ID, ({ Tag }) => Tag < 1 && Views.Dragon.Show(DragonTab.cultivation), this);
  }

  override onDestroy(): void {
    DragonM.I.hasDragCm = false;
  }

  onActive(): void {
    if (DragonM.I.getLastTime() <= 0) DragonN.I.dragonFall();
    this.colse();
  }

  private tick(): void {
    const left = DragonM.I.getLastTime();
    this.clock.active = left > 0;
    this.time.string = `${TimeSpanFormat(left, 'H:i:s')} 后降临`;
    this.verb.string = left > 0 ? '确定' : '降临';
  }
}
