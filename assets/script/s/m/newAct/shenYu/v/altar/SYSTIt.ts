import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { TimeSpanFormat } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { getIconPath, gGidConfig, gName } from '../../gridTypes';
import { showAltrLv } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SyMapM } from '../../SyMapM';

/** An altar that the player holds: until when, what it yields, and the ways to it and out of it. */
export class SYSTIt extends CmpBse {
  icon!: Sprite;
  altarName!: Label;
  place!: Label;
  output!: Label;
  state!: Label;
  btnPray!: Node;

  private block = 0;

  show(block: number): void {
    this.block = block;
    const { x, y } = SyMapM.I.getTlByIndex(block);
    const row = gGidConfig(this.type);
    setSprite(this.icon, getIconPath(this.type));
    this.altarName.string = gName(this.type);
    this.place.string = `(${x},${y})`;
    this.output.string = `圣物精华 ${row?.PerQty ?? 0}/分钟`;
    this.btnPray.active = !SyMapM.I.getMinerId(block);
    this.uptPerS();
  }

  private get type(): number {
    return SyMapM.SYMap?.getGridInfo(this.block)?.gid ?? 0;
  }

  override uptPerS(): void {
    const isPraying = SyMapM.I.getMinerId(this.block) > 0;
    const end = isPraying ? SyMapM.I.getMineTime(this.block) : SyMapM.I.getAltrDropTime(this.block);
    const left = end - ShenYM.I.getSYServerTime();
    const prayer = isPraying ? '祈祷中' : '未祈祷';
    this.state.string = left > 0 ? `${prayer}  剩余${TimeSpanFormat(left, 'H:i:s')}` : prayer;
  }

  go(): void {
    E.I.onE(EId.On_SYMap_MoveToGridPos, this.block);
  }

  pray(): void {
    showAltrLv(this.block, this.type);
  }

  giveUp(): void {
    ShenYN.I.c_C2JSZGiveUpBlock(this.block);
  }
}
