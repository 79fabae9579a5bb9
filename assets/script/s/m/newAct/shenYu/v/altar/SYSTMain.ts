import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ShenYN } from '../../ShenYN';
import { TaskGuide } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';

const PAGES = [UI_PH.SYSTXX, UI_PH.SYSTReward];
const REWARDS = 1;

/** The player's altars, and what they have yielded. */
export class SYSTMain extends WinBig {
  tabs: Node[] = [];

  override init([tab]: [tab?: number]): void {
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SYMap_ChangeSYStage, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    const parent = this.tabs[tab];
    if (parent.childrenCount || UIMgr.I.isPrefabLoading(PAGES[tab])) return;
    if (tab === REWARDS) {
      ShenYN.I.c_C2JSZSettlement();
      ShenYN.I.c_C2JSZMineRewardInfo();
    }
    UIMgr.I.createUi({ prefabName: PAGES[tab], parent });
  }
}
