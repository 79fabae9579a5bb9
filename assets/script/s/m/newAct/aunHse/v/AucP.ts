import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { AunHseM } from '../AunHseM';
import { AunHseN } from '../AunHseN';
import { AUCTIONS } from '../ids';
import { AunHse } from './AunHse';

/** The auction house, with a tab for each auction. */
export class AucP extends PagedWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<AucP>({ prefabName: 'p/m/newAct/aunHse/AucP' }, tab);
  }

  protected readonly pages = AUCTIONS.map(({ badge }) => ({ prefabName: 'p/m/newAct/aunHse/AunHse', badge }));

  override init(opening: [tab?: number]): void {
    if (!AunHseM.I.allAuc.length) AunHseN.I.allAucInfo();
    E.I.onE(EId.On_YJYMFB_OPEN_AucP);
    super.init(opening);
  }

  override checkBtnDisplay(index: number): boolean {
    return OpenLmtM.canShow(AUCTIONS[index].opensWith);
  }

  protected override fill(page: Node, tab: number, _opening: unknown, isNew: boolean): void {
    const auction = page.need('', AunHse);
    if (isNew) auction.init(AUCTIONS[tab].aucId);
    auction.show();
  }

  override onDestroy(): void {
    E.I.onE(EId.On_YJYMFB_CLOSE_AucP);
  }
}
