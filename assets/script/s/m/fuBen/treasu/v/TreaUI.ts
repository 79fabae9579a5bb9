import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { gEnoughColor } from '#m/uts/colors';
import type { BgItem } from '#s/com/item/BgItem';
import { SceQut } from '#s/com/SceQut';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ViewBlock } from '#s/uts/ViewBlock';
import { DIG_SCENES, digMapOf } from '../../ids';
import { TreaM } from '../TreaM';
import { TreaN } from '../TreaN';
import { QukTre } from './QukTre';
import { TreRcd } from './TreRcd';

/** The page of the treasure dig: its three scenes and their prizes. */
export class TreaUI extends CmpBse {
  titles: Label[] = [];
  prizes: Node[] = [];
  spades: BgItem[] = [];
  counts: Label[] = [];
  buttons: Node[] = [];

  override start(): void {
    for (const [at, id] of DIG_SCENES.entries()) {
      const { treaItem } = TreaM.I.getSItemD(id);
      this.titles[at].string = treaItem?.Name ?? '';
      this.spades[at].fill({ IId: treaItem?.NeedItemId ?? 0, N: 0 }, { needName: false, needNum: false });
      ViewBlock.ShowItems(this.prizes[at], treaItem?.ShowPrize ?? '');
      UIMgr.I.clk(this.buttons[at], () => enter(id), this);
    }
    this.addE(EId.On_Bag_Item_Change, this.showCounts);
    this.showCounts();
  }

  openRecords(): void {
    TreRcd.Show();
  }

  openTenFold(): void {
    QukTre.Show();
  }

  private showCounts(): void {
    for (const [at, id] of DIG_SCENES.entries()) {
      this.counts[at].string = `拥有 ${TreaM.I.getSItemD(id).haveNum}`;
      this.counts[at].node.color = gEnoughColor(TreaM.I.canDig(id));
      this.buttons[at].need('red').active = TreaM.I.canDig(id);
    }
  }
}

function enter(sceneId: number): void {
  SceQut.Show(digMapOf(sceneId), () => TreaN.I.CSTreaEnter(sceneId, () => GameRunTime.I.ClearAll()));
}
