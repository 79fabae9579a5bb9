import { instantiate, Label, type Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { TimeLimit } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { BagM } from '#s/m/bag/BagM';
import { GemM } from '#s/m/gem/GemM';
import { renewGuard } from '#s/m/gem/renewal';
import { SetFn } from '../../ids';
import { SetM } from '../../SetM';
import { SetN } from '../../SetN';
import { GamAstItm } from './GamAstItm';
import { GamAuLog } from './GamAuLog';

/** The game assistant: the player picks what the server is to do for them, and starts hosting. */
export class GamAst extends WinSm<WinFS1> {
  static Show(): void {
    if (OpenLmtM.CalcLimit(SetFn.assistant))
      UIMgr.I.showWinFSmall1<GamAst>({ prefabName: 'p/m/set/GamAst', title: '游戏助手' });
  }

  content!: Node;
  headingTemplate!: Node;
  taskTemplate!: Node;
  timeDw!: Label;
  openBtn!: Node;
  closeBtn!: Node;

  /** A start request has gone out since the panel was opened. */
  _startState = false;

  override onShow(): void {
    this.addE(EId.On_GetHelperCfg, this.listTasks);
    this.addE(EId.On_GuardBuy, this.uptPerS);
    this.addE(EId.On_StopHelper, () => (this._startState = false));
    if (SetM.I.IsOpened) this.listTasks();
    else SetN.I.s_GetHelperCfg();
    this.uptPerS();
  }

  override uptPerS(): void {
    const { rTime } = GemM.I.gGurdPrc();
    this.timeDw.string = rTime > 0 ? `守护精灵剩余：${TimeLimit(rTime)}` : '守护精灵已过期';
    this.closeBtn.active = SetM.I.AutoHelperState;
    this.openBtn.active = !this.closeBtn.active;
  }

  closePan(): void {
    this.colse();
  }

  startHelper(): void {
    if (RoleM.I.d.Guard < Now()) this.openTimePan();
    else if (isKeptByFight()) return;
    else if (MapCfg.I.currentMap?.InstanceType !== MapType.Default) MsgToast.Show('活动场景内无法开启');
    else if (BagM.I.getBagIsFull()) BagM.I.BagSkip();
    else if (this._startState) MsgToast.Show('稍微等等');
    else this.sendChoices();
  }

  stopHelper(): void {
    SetM.I.stopAutoHelper();
  }

  openLog(): void {
    GamAuLog.Show();
  }

  openTimePan(): void {
    renewGuard();
  }

  private sendChoices(): void {
    const chosen = SetM.I.tasks.fmSevGamData();
    if (!chosen.length) {
      MsgToast.Show('至少选择一项');
      return;
    }
    this._startState = true;
    SetN.I.s_StartHelper(chosen);
  }

  private listTasks(): void {
    SetM.I.IsOpened = true;
    this.content.clearChildren();
    for (const { name, List } of SetM.I.tasks.GamAstCfg().filter(({ state }) => state)) {
      this.add(this.headingTemplate).need('Label', Label).string = name;
      for (const task of List) this.add(this.taskTemplate).need('', GamAstItm).show(task);
    }
  }

  private add(template: Node): Node {
    const node = instantiate(template);
    node.active = true;
    this.content.addChild(node);
    return node;
  }
}
