import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { existing } from '#m/uts/single';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShenYM } from '../../../ShenYM';
import { ShenYN } from '../../../ShenYN';
import { TaskGuide, TaskId } from '../../../SYConfig';
import { SYStage } from '../../../stages';
import { SYTaskM } from '../../../syGuide/SYTaskM';
import { SYCptM } from '../../SYCptM';
import { SYCpt } from './SYCpt';

const DONE = 2;
const PAGE = 'p/m/newAct/shenYu/v/SYCpt';

/** The tasks of a season: a tab for each of its stages. */
export class SYCptP extends WinBig {
  /** The tab of a stage is its number less one. */
  static Show(tab = 0, taskId = 0): void {
    UIMgr.I.showWindowFrameBig<SYCptP>({ prefabName: 'p/m/newAct/shenYu/main/SYCptP' }, tab, taskId);
  }

  /** Where the page stands, by tab. */
  tabs: Node[] = [];

  private _tabIndex = 0;

  override init([tab = 0, taskId = 0]: [tab?: number, taskId?: number]): void {
    this.addEach([EId.On_sState_TaskChange, EId.On_sStateGetTaskPrize], this.drawBadges);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    this.changeTab(tab, taskId);
    this.drawBadges();
  }

  override checkBtnClick(tab: number): boolean {
    const isOpen = tab === 0 || [SYStage.NY, SYStage.SY_OVER].includes(ShenYM.I.getSYStage() as SYStage);
    if (!isOpen) MsgToast.Show('第二阶段未开启');
    return isOpen;
  }

  /** The one page moves to the chosen tab. */
  override changeTab(wanted = 0, ...[taskId = 0]: unknown[]): void {
    const tab = Math.min(wanted, 1);
    this._tabIndex = tab;
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    const shown = (node: Node) => {
      const page = node.need('', SYCpt);
      page.upUi(this._tabIndex + 1);
      page.init(Number(taskId));
    };
    const [page] = this.tabs[tab].children;
    if (page) shown(page);
    else {
      UIMgr.I.closePrefab(PAGE);
      UIMgr.I.showPrefab(PAGE, this.tabs[tab], shown);
    }
  }

  override onDestroy(): void {
    const tasks = existing(SYTaskM);
    if (tasks?.getTaskId() === TaskId.Task11) ShenYN.I.c_C2JSZOpenView(tasks.getTaskParam1());
    tasks?.closeViewCheckMainTaskGuide([TaskId.Task11]);
  }

  private drawBadges(): void {
    for (const [index, button] of this.winframe.btns.entries()) {
      RedDot.add1(button, null, SYCptM.I.achiTaskNum(DONE, index + 1));
    }
  }
}
