import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { AccountAct } from '../ids';
import { BindPhone } from './BindPhone';
import { FocusMp } from './FocusMp';

/** The window of the account: its phone, and what to follow. */
export class ZHHT extends PagedWindow {
  static Show(tab = 0): void {
    const options = { prefabName: 'p/m/newAct/zhht/ZHHT', selectedIndex: tab };
    UIMgr.I.showWindowFrameBig<ZHHT>(options, tab);
  }

  protected readonly pages = ['BindPhone', 'FocusMp'].map((name) => ({ prefabName: `p/m/newAct/zhht/${name}` }));

  override init([wanted = 0]: [tab?: number]): void {
    const { game_id, channel_id } = Game.I;
    const followed = Config.I.getMpDataByActId(RebateActId.FocusMp0, game_id, Math.trunc(Number(channel_id)));
    const store = ActM.I();
    const isShown = [store.isOpenById(AccountAct.phone), store.isOpenById(AccountAct.follow) && Boolean(followed)];
    for (const [tab, shown] of isShown.entries()) this.winframe.showTab(tab, shown);
    this.changeTab(isShown[wanted] ? wanted : Math.max(0, isShown.indexOf(true)));
  }

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    const phone = page.getComponent(BindPhone);
    if (phone && isNew) phone.createData = RebateActId.BindPhone;
    else (phone ?? page.getComponent(FocusMp))?.updateUi();
  }
}
