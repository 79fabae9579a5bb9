import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { MarryM, type WedTaskEntry } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { MrTkIt } from './MrTkIt';

/** The couple's daily and one-time tasks. */
export class MarTsk extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<MarTsk>({ prefabName: 'p/m/marry/MarTsk' }, tab);
  }

  list!: List;
  noData!: Node;

  private _togT = 0;
  private Task_Data: WedTaskEntry[] = [];

  override init([tab]: [tab?: number]): void {
    for (const [at, id] of [RId.Marry_DayTask, RId.Marry_OneTask].entries()) RedDot.Add(id, this.winframe.btns[at]);
    this.addE(EId.On_Marry_Task, this.upUI);
    this.addE(EId.On_Task_Change, this.refreshT);
    this.changeTab(tab);
    this.refreshT();
  }

  override changeTab(tab = 0): void {
    this._togT = tab;
    super.changeTab(tab);
    this.upUI();
    this.list.scrollTo(0, 0);
  }

  render(item: Node, index: number): void {
    const entry = this.Task_Data[index];
    const shares = MarryM.I.getTaskD(this._togT).find(({ Id }) => Id === entry.reward.Id);
    item.need('', MrTkIt).setData(entry, shares);
  }

  private upUI(): void {
    this.Task_Data = this._togT ? MarryM.I.getWedonceTask() : MarryM.I.getWedDayTask();
    this.noData.active = this.Task_Data.length === 0;
    this.list.numItems = this.Task_Data.length;
  }

  private refreshT(): void {
    MarryN.I.CSGetWedTask();
  }
}
