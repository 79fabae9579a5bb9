import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { existing } from '#m/uts/single';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShenYM } from '../../../ShenYM';
import { ShenYN } from '../../../ShenYN';
import { TaskGuide, TaskId } from '../../../SYConfig';
import { SYStage } from '../../../stages';
import { SYTaskM } from '../../../syGuide/SYTaskM';
import { SYCptM } from '../../SYCptM';
import { SYCpt } from './SYCpt';

const DONE = 2;

type Opening = [tab?: number, taskId?: number];

/** The tasks of a season: a tab for each of its stages. */
export class SYCptP extends PagedWindow<Opening> {
  /** The tab of a stage is its number less one. */
  static Show(tab = 0, taskId = 0): void {
    UIMgr.I.showWindowFrameBig<SYCptP>({ prefabName: 'p/m/newAct/shenYu/main/SYCptP' }, tab, taskId);
  }

  protected readonly pages = [0, 1].map(() => ({ prefabName: 'p/m/newAct/shenYu/v/SYCpt', isBuiltAnew: true }));

  override init(opening: Opening): void {
    this.addEach([EId.On_sState_TaskChange, EId.On_sStateGetTaskPrize], this.drawBadges);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    super.init(opening);
    this.drawBadges();
  }

  override checkBtnClick(tab: number): boolean {
    const isOpen = tab === 0 || [SYStage.NY, SYStage.SY_OVER].includes(ShenYM.I.getSYStage() as SYStage);
    if (!isOpen) MsgToast.Show('第二阶段未开启');
    return isOpen;
  }

  override changeTab(wanted = 0, opening?: Opening): void {
    super.changeTab(Math.min(wanted, 1), opening);
  }

  protected override fill(page: Node, tab: number, [, taskId]: Opening): void {
    const tasks = page.need('', SYCpt);
    tasks.upUi(tab + 1);
    tasks.init(taskId);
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
