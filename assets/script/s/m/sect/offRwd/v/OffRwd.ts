import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { WinBig } from '#m/ui/WinBig';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { askUnlessTicked } from '#s/com/unasked';
import { ensure } from '#s/m/bag/costs';
import type { XZXSTask } from '#types/proto';
import { BountyState } from '../../ids';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import { OfHelp } from './OfHelp';
import { OfOnKy } from './OfOnKy';
import { OfRwIt } from './OfRwIt';
import { OfRwLv, showExperience } from './OfRwLv';

const ORDER = [BountyState.done, BountyState.offered, BountyState.running];

function refreshPrice(): ItemCount {
  const { id, num } = String2Item(Config.I.Cfg_Config_Sect_Data.XZXSRefreshCost);
  return { id, num: Number(num) };
}

/** The bounty tasks: those that are done, those on offer, and those under way. */
export class OffRwd extends WinBig {
  level!: Label;
  bar!: ProgressBar;
  exp!: Label;
  list!: List;
  nothing!: Node;
  price!: Label;

  private tasks: XZXSTask[] = [];

  override init(): void {
    this.changeTab(0);
    this.addE(EId.S2CPlayerXZXS, this.draw);
    this.draw();
  }

  renderTask(item: Node, index: number): void {
    item.need('', OfRwIt).uptDt(this.tasks[index]);
  }

  refresh(): void {
    const price = refreshPrice();
    const text = `是否花费${price.num}${Config.I.GetCfgItemName(price.id)}刷新悬赏？`;
    if (SectORM.I.offRwdData?.FreeRefresh) SectORN.I.refresh();
    else if (ensure(price)) askUnlessTicked({ key: 'OffRwd', text }, () => SectORN.I.refresh());
  }

  openLevel(): void {
    OfRwLv.Show();
  }

  openHelp(): void {
    OfHelp.Show();
  }

  openOneKey(): void {
    OfOnKy.Show();
  }

  private draw(): void {
    const record = SectORM.I.offRwdData;
    if (!record) return;
    const { id, num } = refreshPrice();
    this.level.string = `悬赏${record.Level}级`;
    showExperience(this.bar, this.exp, record);
    this.price.string = record.FreeRefresh
      ? `免费${record.FreeRefresh}次`
      : `${num}${Config.I.GetCfgItem(id)?.Name ?? ''}`;
    this.tasks = record.Tasks.toSorted((a, b) => ORDER.indexOf(a.TaskState) - ORDER.indexOf(b.TaskState));
    this.nothing.active = this.tasks.length === 0;
    this.list.numItems = this.tasks.length;
  }
}
