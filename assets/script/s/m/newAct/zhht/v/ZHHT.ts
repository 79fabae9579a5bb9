import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ActM } from '#s/m/activy/ActM';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { AccountAct } from '../ids';
import { BindPhone } from './BindPhone';
import { FocusMp } from './FocusMp';

const TABS = [
  { page: 'BindPhone', view: BindPhone, offer: RebateActId.BindPhone },
  { page: 'FocusMp', view: FocusMp, offer: null },
];

/** The window of the account: its phone, and what to follow. */
export class ZHHT extends WinBig {
  static Show(tab = 0): void {
    const options = { prefabName: 'p/m/newAct/zhht/ZHHT', selectedIndex: tab };
    UIMgr.I.showWindowFrameBig<ZHHT>(options, tab);
  }

  tabs: Node[] = [];
  currIndex = 0;

  override init([wanted = 0]: [tab?: number]): void {
    const { game_id, channel_id } = Game.I;
    const followed = Config.I.getMpDataByActId(RebateActId.FocusMp0, game_id, Math.trunc(Number(channel_id)));
    const store = ActM.I();
    const isShown = [store.isOpenById(AccountAct.phone), store.isOpenById(AccountAct.follow) && Boolean(followed)];
    for (const [tab, shown] of isShown.entries()) this.winframe.showTab(tab, shown);
    this.changeTab(isShown[wanted] ? wanted : Math.max(0, isShown.indexOf(true)));
  }

  override changeTab(tab = 0): void {
    this.currIndex = tab;
    for (const [at, holder] of this.tabs.entries()) holder.active = at === tab;
    const { page, view, offer } = TABS[tab];
    const holder = this.tabs[tab];
    const known = holder.getComponentsInChildren<BindPhone | FocusMp>(view)[0];
    if (known) known.updateUi();
    else UIMgr.I.openPanel(`p/m/newAct/zhht/${page}`, holder, { createData: offer, once: true });
    super.changeTab(tab);
  }
}
