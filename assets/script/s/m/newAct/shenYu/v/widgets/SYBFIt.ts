import { act, type Label, type Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat } from '#m/uts/durations';
import { showDarkRainBow } from '#m/uts/rainbow';
import { SkItem } from '#s/com/v/SkItem';
import type { BuffItem } from '../../Buffs';
import { DOMAIN_ITEM } from '../../ids';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';

/** A buff in the list. A tap tells what it does. */
export class SYBFIt extends CmpBse {
  icon!: Node;
  bufname!: Label;
  time!: Label;
  sprNew!: Node;

  private data: BuffItem | null = null;

  override onLoad(): void {
    const pulse = act.sequence(act.scaleTo(0.5, 1.5), act.scaleTo(0.5, 1));
    this.sprNew.runAction(act.repeatForever(pulse));
  }

  setDt(buff: BuffItem): void {
    this.data = buff;
    showDarkRainBow(buff.name, this.bufname, buff.showbf.Quality);
    SkItem.Show(this.icon, buff.showbf);
    this.sprNew.active = ShenYM.I.buffs.gnewBuffList().some(({ BuffId }) => BuffId === buff.Id);
    this.setBfTime();
  }

  /** What has an order of its own lasts as long as its cause. */
  setBfTime(): void {
    const { data } = this;
    if (!data) return;
    const left = data.time - ShenYM.I.getSYServerTime();
    if (data.index > 0) this.time.string = '';
    else if (data.value > 0) this.time.string = `剩余${data.value}次`;
    else this.time.string = left > 0 ? TimeSpanFormat(left, 'H时i分s秒') : '';
    if (data.time > 0 && left <= 0) ShenYM.I.buffs.gtTimeEndBuff();
  }

  override uptPerS(): void {
    this.setBfTime();
  }

  /** The horn's strength is the server's to tell. */
  open(): void {
    const { data } = this;
    if (!data) return;
    const show = () => Views.BuffTp.Show(data.showbf);
    if (data.itemid !== DOMAIN_ITEM.horn) {
      show();
      return;
    }
    const once = () => {
      E.I.remE(EId.On_sHornBuffReduction, once, this);
      show();
    };
    this.addE(EId.On_sHornBuffReduction, once);
    ShenYN.I.c_C2JSZHornBuffReduction();
  }
}
