import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { TokenView } from '../../ids';
import type { TokenEntry } from '../../MarryM';
import { hasTokenWork } from '../../steps';

/** A token in the strip. */
export class MTknIt extends CmpBse {
  n_Item!: BgItem;
  lbl_Lv!: Label;
  n_sel!: Node;
  n_red!: Node;

  private cur_Idx = 0;

  setData(entry: TokenEntry, index: number, chosen: number, view: TokenView): void {
    const { Gear = 0, Level = 0 } = entry.sev_D ?? {};
    const reached = view === TokenView.level ? `Lv.${Level}` : `${Gear}阶`;
    this.cur_Idx = index;
    this.n_sel.active = index === chosen;
    this.n_Item.fill(
      { IId: entry.cfg_D.UnlockItem },
      { needLink: false, needName: false, needLevel: false, needNum: false },
    );
    SetGrey(this.n_Item.node, !Gear);
    this.lbl_Lv.string = Gear ? reached : '';
    this.n_red.active = hasTokenWork(entry, view);
  }

  choose(): void {
    if (!this.n_sel.active) E.I.onE(EId.On_WedTonkenClick, this.cur_Idx);
  }
}
