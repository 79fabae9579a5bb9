import { instantiate, Label, type Node, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ReportType } from '../../ids';
import { ZszzM } from '../../ZszzM';
import { ZszzN } from '../../ZszzN';

/** Takes a chosen fight in place of the replay. */
export type PickFight = (type: ReportType, fightKey: string) => void;

/** Lists the fights of a pairing below what was tapped, and plays the chosen one. */
export class ZSFigIt extends CmpBse {
  static Show(reportKey: string, at: Vec2, pick?: PickFight): void {
    UIMgr.I.createUi({
      prefabName: 'p/m/newAct/zszz/com/ZSFigIt',
      parent: GmMgr.I.topUI,
      callFunc: (node) => node.need('', ZSFigIt).init(reportKey, at, pick),
    });
  }

  static get isShown(): boolean {
    return GmMgr.I.topUI.getComponentsInChildren(ZSFigIt).length > 0;
  }

  NodeMore!: Node;
  NodePlay!: Node;

  private _ReportId = '';
  private _callback: PickFight | undefined;

  init(reportKey: string, at: Vec2, pick?: PickFight): void {
    this._ReportId = reportKey;
    this._callback = pick;
    this.NodeMore.position = at;
    this.addE(EId.On_ReportNum, this.uptFight);
    this.addE(EId.On_CloseReport, this.colse);
    ZszzN.I.sendReportNum(reportKey);
  }

  /** A late count may be that of another pairing. */
  private uptFight([reportKey, count]: [reportKey: string, count: number]): void {
    if (reportKey !== this._ReportId) return;
    if (count <= 0) return void this.colse();
    this.NodeMore.clearChildren();
    for (let fight = 1; fight <= count; fight++) {
      const button = instantiate(this.NodePlay);
      button.name = `fight${fight}`;
      button.active = true;
      button.need('Label', Label).string = String(fight);
      UIMgr.I.clk(button, () => this.choose(`${reportKey}:${fight}`), this);
      this.NodeMore.addChild(button);
    }
  }

  private choose(fightKey: string): void {
    const play: PickFight = this._callback ?? ((type, key) => ZszzM.I.fights.PlayBack(type, key));
    this.colse();
    play(ReportType.knockOut, fightKey);
  }
}
