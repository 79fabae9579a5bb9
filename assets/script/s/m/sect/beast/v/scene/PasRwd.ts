import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';

interface Prizes {
  dropStr: string;
  ownerStr: string;
  luckyStr: string;
}

const FRAME = { prefabName: 'p/m/sect/PasRwd', title: '通关奖励预览', size: { width: 650, height: 650 } };

/** What a layer of the god-beast trial gives: to the first who passes it, and to everybody. */
export class PasRwd extends WinSm<WinFS1> {
  static Show({ dropStr, ownerStr, luckyStr }: Prizes): void {
    UIMgr.I.showWinFSmall1<PasRwd>(FRAME, dropStr, ownerStr, luckyStr);
  }

  sections: Node[] = [];
  boxes: Node[] = [];

  override onShow(texts: string[]): void {
    this.upt(...texts);
  }

  /** Empty groups are left out. */
  upt(...texts: string[]): void {
    this.sections.forEach((section, index) => {
      section.active = Boolean(texts[index]);
      ShowItems(this.boxes[index], texts[index] ?? '', true, true);
    });
  }
}
