import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SearchTaskType } from '../../SYConfig';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';
import { SYSearchTask } from './SYSearchTask';

const BADGES = [RId.SYSearch_Level, RId.SYSearch_TaskBoss, RId.SYSearch_TaskSoulWell, RId.SYSearch_TaskCollect];
const BADGE_PLACE = { x: 60, y: 30 };

/** The exploration of the inner domain: the player's level, and its three kinds of tasks. */
export class SYSearch extends WinBig {
  /** Of the level, and of the page that the tasks share. */
  tabs: Node[] = [];

  private task: SYSearchTask | null = null;
  private shown = 0;
  /** The pages that are there or on their way. */
  private readonly asked = new Set<string>();

  override init([tab = 0]: [tab?: number]): void {
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SYMap_ChangeSYStage, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach([...ends, EId.On_SYMap_OnDestroy], this.hide);
    for (const [at, badge] of BADGES.entries()) RedDot.Add(badge, this.winframe.btns[at], BADGE_PLACE);
    const model = SYSearchM.I;
    model.setEveryTimeLoginRed(false);
    for (const kind of [SearchTaskType.SoulWell, SearchTaskType.Boss]) {
      for (const { Block } of model.sitesOf(kind)) if (Block) SYSearchN.I.c_C2JSZExploreTaskInfo(kind, Block);
    }
    this.changeTab(tab);
  }

  override checkBtnClick(tab: number): boolean {
    return tab === 0 || SYSearchM.I.canShowTaskView(tab);
  }

  override changeTab(tab = 0): void {
    this.shown = tab;
    const holder = Math.min(tab, 1);
    for (const [at, node] of this.tabs.entries()) node.active = at === holder;
    super.changeTab(tab);
    if (tab === 0) this.showSYSearchLevel();
    else this.showSYSearchTask();
  }

  private showSYSearchLevel(): void {
    this.load(UI_PH.SYSearchLevel, this.tabs[0]);
  }

  private showSYSearchTask(): void {
    this.task?.updateData(this.shown - 1);
    this.load(UI_PH.SYSearchTask, this.tabs[1], (node) => {
      this.task = node.need('', SYSearchTask);
      // Another tab may have been chosen in the meantime.
      this.task.updateData(Math.max(1, this.shown) - 1);
    });
  }

  private load(prefabName: string, parent: Node, callFunc?: (page: Node) => void): void {
    if (this.asked.has(prefabName)) return;
    this.asked.add(prefabName);
    UIMgr.I.createUi({ prefabName, parent, callFunc });
  }

  private hide(): void {
    this.colse();
  }
}
