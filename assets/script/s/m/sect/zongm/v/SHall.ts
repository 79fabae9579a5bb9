import { act, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { ConvertNum, decimals } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { shareOf } from '#s/com/PrgBase';
import { loopOn } from '#s/uts/loopingSheet';
import { FamCrtKind } from '../../fam/ids';
import { LevelPrizeKind, SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { roleName } from '../../texts';
import { toggleWindow } from '../../windows';
import { SecLvR } from './SecLvR';
import { SecMNm } from './SecMNm';
import { SecNoc } from './SecNoc';

const NOTICE = { from: 300, rest: -255, speed: 75 };

/** The hall: the sect's name, master, level and notice, and the ways to all that it offers. */
export class SHall extends CmpBse {
  lab_sectN!: Label;
  n_Symbol!: Sprite;
  symbolLight!: Node;
  btn_CSymbol!: Node;
  btn_MName!: Node;
  btn_notice!: Node;
  btn_SD!: Node;
  lab_leadN!: Label;
  lab_SectLev!: Label;
  pro_SW!: ProgressBar;
  lab_SW!: Label;
  lab_notice!: Label;
  lab_MemNum!: Label;
  lab_Rank!: Label;
  lab_FV!: Label;
  lab_selfScore!: Label;

  override onLoad(): void {
    const { On_SectInfo, On_Sect_ChangName, On_Sect_ChangNoc, On_SectSetSymbolId, On_Sect_Prestige } = EId;
    this.addEach(
      [On_SectInfo, On_Sect_ChangName, On_Sect_ChangNoc, On_SectSetSymbolId, On_Sect_Prestige],
      this.refreshUI,
    );
    this.btn_SD.active = !Game.I.paymentsAreOff;
  }

  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    const model = SectM.I;
    if (!model.SectInfo) return;
    const { World, Name, Leader, Level, Exp, SymbolId, MemberNum, Rank, Fv } = model.SectInfo;
    for (const button of [this.btn_notice, this.btn_MName, this.btn_CSymbol]) button.active = model.isMaster;
    this.lab_sectN.string = WorldStrFormat(World) + Name;
    if (!Leader) this.lab_leadN.string = '虚位以待';
    else if (model.LeaderInfo) this.lab_leadN.string = roleName(model.LeaderInfo.d);
    this.lab_SectLev.string = `Lv.${Level}`;
    const next = Config.I.getSectDefInfoByLevel(Level + 1);
    this.lab_SW.string = next ? `${Exp}/${next.Exp}` : '已满级';
    this.pro_SW.progress = next ? shareOf(Exp, next.Exp) : 1;
    this.lab_MemNum.string = `${MemberNum}人`;
    this.lab_Rank.string = `第${Rank}名`;
    this.lab_FV.string = ConvertNum(Fv);
    this.lab_selfScore.string = ConvertNum(model.prestige.Total);
    this.lab_notice.string = model.getNotice();
    // The label has its width once it has been laid out.
    this.scheduleOnce(() => this.scrollNotice());
    const symbol = model.getSectZH()[SymbolId];
    if (!symbol) return;
    setSprite(this.n_Symbol, `i/m/sect/${symbol.PicPath}`);
    loopOn(this.symbolLight, `e/sect/ui_${symbol.AniId}`);
  }

  rename(): void {
    SecMNm.show();
  }

  editNotice(): void {
    SecNoc.show();
  }

  changeSymbol(): void {
    Views.FamCrt.show(FamCrtKind.sectBadge);
  }

  openPrizes(): void {
    SecLvR.show(LevelPrizeKind.sect);
  }

  openContest(): void {
    toggleWindow(UI_PH.SWarPan, SectFn.contest);
  }

  openBeast(): void {
    toggleWindow(UI_PH.SSSPan, SectFn.godBeast);
  }

  openTrial(): void {
    toggleWindow(UI_PH.SSSPan, SectFn.trial, 1);
  }

  openReputation(): void {
    Link.I.To(SectFn.reputation);
  }

  openBounties(): void {
    Link.I.To(SectFn.bounty);
  }

  openShop(): void {
    Link.I.To(SectFn.shop);
  }

  private scrollNotice(): void {
    const { node } = this.lab_notice;
    const room = node.parent?.width ?? 0;
    node.stopAllActions();
    node.x = node.width > room ? NOTICE.from : NOTICE.rest;
    if (node.width <= room) return;
    const pass = act.moveTo(decimals((room + node.width) / NOTICE.speed, 2), -NOTICE.from - node.width, 0);
    node.runAction(
      act.repeatForever(
        act.sequence(
          pass,
          act.call(() => node.setPosition(NOTICE.from, 0)),
        ),
      ),
    );
  }
}
