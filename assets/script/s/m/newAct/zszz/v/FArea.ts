import type { Label, Node, ProgressBar } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { Stage, ZSZZ_SHOP, ZszzTab } from '../ids';
import { monthDay, sessionTitle } from '../season';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';
import { ZSZone } from './ZSZone';
import { Zszz } from './Zszz';

const clock = (time: number) => dateFormat(time, 'm.d H:i');

/** The zone page: where the season stands, and its zones. */
export class FArea extends CmpBse {
  /** The season block. */
  NodeJD!: Node;
  zones!: Node;
  Bar!: ProgressBar;
  /** The phases on the bar; the last is the championship's. */
  marks: Node[] = [];
  LabSeason!: Label;
  LabSeasonT!: Label;
  LabSign!: Label;
  LabJifen!: Label;
  LabTaotai!: Label;
  timeDw!: TimeDw;
  NodeTime!: Node;
  BtnEnter!: Node;
  BtnAward!: Node;

  override onLoad(): void {
    if (ZszzM.I.isBetweenSeasons) ZszzN.I.sendAllSession();
    this.addEach([EId.On_Region, EId.On_StateInfo, EId.On_CfgInfo], this.draw);
    this.addEach([EId.On_RegionRed, EId.On_AllSession, RoleM.I.getAttrEId('ZhuShenGiveStar')], this.drawBadges);
    this.addE(RoleM.I.getAttrEId('ZhuShenSessionAward'), this.drawAward);
    this.addE(EId.On_Game_ServerAge, this.drawProgress);
  }

  init(): void {
    ZszzM.I.checkAllocate();
    this.draw();
  }

  openPrizes(): void {
    ZszzM.I.openPrize();
  }

  openSeasonPrize(): void {
    Views.ZSPrize.Show();
  }

  openShop(): void {
    Views.ShopP.Show(ZSZZ_SHOP.window, ZSZZ_SHOP.type);
  }

  /** The terrace of the gods is still being built. */
  openTerrace(): void {
    MsgToast.Show('敬请期待');
  }

  openAward(): void {
    Views.ZSAward.Show();
  }

  enter(): void {
    if (ZszzM.I.isOpen) Zszz.Show(ZszzTab.own);
  }

  private draw(): void {
    const { isOpen, isSignUp, stage } = ZszzM.I;
    const info = ZszzM.I.getStateInfo();
    this.NodeJD.active = Boolean(info) && stage <= Stage.Taotai2;
    this.BtnEnter.active = isOpen && isSignUp && stage >= Stage.Jifen1;
    this.drawAward();
    if (!info) return;
    this.LabSeason.string = sessionTitle(info);
    this.LabSeasonT.string = isOpen ? `${clock(info.SignUpStart)}--${clock(info.Final2End)}` : '';
    this.LabSign.string = monthDay(info.SignUpStart);
    this.LabJifen.string = monthDay(info.Pre1Start);
    this.LabTaotai.string = monthDay(info.Final1Start);
    this.NodeTime.active = stage < Stage.Join && info.SignUpStart > Now();
    if (this.NodeTime.active) this.timeDw.stTime(Now(), info.SignUpStart);
    this.drawProgress();
    showEach(this.zones, ZszzM.I.getRegion(), (node, region, at) => {
      node.name = `zone${at + 1}`;
      node.need('', ZSZone).show(region);
    });
  }

  private drawProgress(): void {
    const shown = ZszzM.I.championOpen ? this.marks.length : this.marks.length - 1;
    const { width } = this.Bar.node;
    for (const [at, mark] of this.marks.entries()) {
      mark.active = at < shown;
      mark.x = width * (at / (shown - 1) - 0.5);
    }
    this.Bar.progress = ZszzM.I.getSeasonPro();
  }

  private drawBadges(): void {
    for (const zone of this.zones.children) if (zone.active) zone.need('', ZSZone).drawBadge();
  }

  private drawAward(): void {
    this.BtnAward.active = ZszzM.I.isSessionAwardRed();
  }
}
