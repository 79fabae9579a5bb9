import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import { TempBagM } from '#s/m/bag/TempBagM';
import { TempBagN } from '#s/m/bag/TempBagN';
import { RUINS_STORE } from '../ids';

/** All that a floor has given. Closing it collects that, and leads to the next floor. */
export class BHRwd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<BHRwd>({ prefabName: 'p/m/newAct/bhtm/BHRwd', title: '恭喜获得' });
  }

  list!: List;

  override onShow(): void {
    this.addE(EId.On_TempBag_Data, ({ WhId }) => WhId === RUINS_STORE && this.draw());
    TempBagN.I.cTmpBagInfo(RUINS_STORE);
  }

  override onDestroy(): void {
    TempBagN.I.cAward(RUINS_STORE);
    E.I.onE(EId.On_BHTM_GetAllGrid);
  }

  render(cell: Node, index: number): void {
    BgItem.of(cell)?.fill(TempBagM.I.getItems(RUINS_STORE)[index]);
  }

  private draw(): void {
    this.list.numItems = TempBagM.I.getItems(RUINS_STORE).length;
  }
}
