import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { BindPhone } from './BindPhone';

/** The window of an account that has nothing to follow. */
export class ZHHT1 extends PagedWindow {
  static Show(tab = 0): void {
    const options = { prefabName: 'p/m/newAct/zhht/ZHHT1', selectedIndex: tab };
    UIMgr.I.showWindowFrameBig<ZHHT1>(options, tab);
  }

  protected readonly pages = [{ prefabName: 'p/m/newAct/zhht/BindPhone' }];

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    const phone = page.need('', BindPhone);
    if (isNew) phone.createData = RebateActId.BindPhone1;
    else phone.upUi();
  }
}
