import { type Label, loader, type Node, type Sprite, type Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { AutoResolution } from '#m/com/AutoResolution';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { page } from '#page/page';
import { RHead } from '#s/com/RHead';
import { LobyCt } from '#s/m/main/LobyCt';
import { RedDot } from '#s/m/redDot/RedDot';
import { openBig } from '#s/uts/openBig';
import { DomainBadge } from '../../ids';
import { DOMAIN_VIEW, showSYSTXX } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { TaskGuide } from '../../SYConfig';
import { SYSWM } from '../../SYSWM';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';
import { MY_POSITION, SYGuideM } from '../../syGuide/SYGuideM';
import { SYTaskM } from '../../syGuide/SYTaskM';
import { WIDGETS } from '../widgets';
import { showNetFailBox } from './showNetFailBox';

const TITLES: Partial<Record<SYStage, string>> = {
  [SYStage.WY]: 'font_dyjd',
  [SYStage.NY]: 'font_dejd',
  [SYStage.SY_OVER]: 'font_dsjd',
};
/** The pointer keeps clear of the bars above and below, and of the buttons at the sides. */
const POINTER_ROOM = { above: 250, below: 330, beside: 92 };

/** The controls over the divine domain's map. */
export class SYMain extends CmpBse {
  declare static readonly I: SYMain | null;

  stage!: Node;
  season!: Node;
  title!: Sprite;
  newdesc!: Label;
  checkmap!: Node;
  altrinfo!: Node;
  altrCount!: Label;
  altrTouch!: Node;
  places!: Node;
  MainTask!: Node;
  cityNode!: Node;
  swNode!: Node;
  swName!: Label;
  swProgress!: Label;
  swHand!: Node;
  node_buff!: Node;
  /** The pointer to the own figure: its holder, the arrow that turns, and the head. */
  holder!: Node;
  head_frame!: Node;
  head!: Node;
  gmTool!: Node;

  override onLoad(): void {
    this.addE(EId.On_LobyCt_Load, this.borrowChat);
    this.addE(EId.On_SYMap_Relogin, this.onReLogin);
    this.addE(EId.On_SY_ReloginSuccess, this.clearReloginRes);
    this.addE(EId.On_SYMap_EnterFail, () => ShenYM.I.isShow && this.showNetFailBox());
    this.addEach([EId.On_SYMap_Enter, EId.On_SYMap_EnterCompleted], this.onSyMapEnter);
    this.addE(EId.On_SY_FBStageChange, this.onFBStageChange);
    this.addE(EId.On_SYMap_ChangeSYStage, this.showStage);
    this.addE(EId.On_SYMap_Exit, this.onClose);
    this.addE(EId.On_sEssenceData, this.onShwSypddt);
    this.addEach([EId.On_SYMap_GetRewardResult, EId.On_SYMap_UpdateBuildeingNum], this.onUpdateBuildeingNum);
    this.addE(EId.On_SYMap_UpdateHeadPos, this.onUpdateHeadPos);
    this.addE(EId.On_sShenW, this.onShenW);
    this.addEach([EId.On_sSZTask, EId.On_sTaskChange, EId.On_sGetTaskPrize], this.showSWTaskPro);
    this.addE(EId.On_SY_UpdateMainTask, this.updateMainTaskActive);
    this.bindButtons();
    this.showGM();
    this.showStage();
    this.onShenW();
    for (const [name, prefab] of Object.entries(WIDGETS)) this.load(this.places.need(name), prefab);
  }

  /** The chat with the domain's buttons belongs to the lobby, whose own controls are hidden here. */
  private borrowChat(): void {
    // The player may be on a dungeon's map by now, whose controls have the chat. And whoever leaves during a fight sees
    // these controls once more as it ends.
    if (!this.node.activeInHierarchy || !ShenYM.I.isShow) return;
    LobyCt.join(this.node);
    if (LobyCt.I) SYGuideM.I.addGuideBind(MY_POSITION, LobyCt.I.btn_my_pos);
  }

  override onEnable(): void {
    this.borrowChat();
    RHead.show(this.head);
  }

  override onDestroy(): void {
    LobyCt.I?.takeBack(this.node);
  }

  private load(parent: Node, prefabName: string): void {
    if (loader.has('prefab', prefabName)) UIMgr.I.createUi({ prefabName, parent });
  }

  private bindButtons(): void {
    const bind = (key: TaskGuide, button: Node, tap: () => void) => {
      UIMgr.I.clk(button, tap, this);
      SYTaskM.I.guideBindBtn(key, button, button.parent?.parent ?? undefined);
    };
    bind(TaskGuide.MiniMap, this.checkmap, () => this.on_checkmap_clicked());
    bind(TaskGuide.AltrInfo, this.altrTouch, () => this.on_altrinfo_clicked());
    UIMgr.I.clk(this.cityNode, () => E.I.onE(EId.On_SYMap_backMainCity), this);
    UIMgr.I.clk(this.swNode, this.openPosition, this);
    RedDot.Add(DomainBadge.Menu_ShenWei, this.swNode, { x: 96, y: 28 });
  }

  private on_checkmap_clicked(): void {
    E.I.onE(EId.On_SYMap_ShowMiniMap);
  }

  private on_altrinfo_clicked(): void {
    showSYSTXX(0);
  }

  private openPosition(): void {
    ShenYM.I.isTaskPointerShown = false;
    this.swHand.active = false;
    openBig(UI_PH.SYSW);
  }

  // The season

  /** They give way to the buttons round a cell. */
  showTimes(areShown: boolean): void {
    this.stage.active = this.season.active = areShown;
  }

  /** Without a stage, the latest. */
  showStage(given?: SYStage): void {
    const { times, getNewSyStage } = ShenYM.I;
    const stage = given || (getNewSyStage() as SYStage);
    this.altrinfo.active = true;
    const moments = [times.getSyStartTime(), times.getNyStartTime(), times.getNyEndTime(), times.getSyCloseTime()];
    const title = TITLES[stage];
    if (title) {
      const [from, to] = moments.slice(stage - 1).map((time) => times.gTimeChangeformat(time));
      this.newdesc.string = `${from}\n至\n${to}`;
      setSprite(this.title, `i/m/newAct/shenYu/${title}`);
    }
    this.node_buff.active = stage !== SYStage.SY_OVER;
    this.updateMainTaskActive();
  }

  /** Either the main task or, once there is none, the way to the next god position. */
  updateMainTaskActive(): void {
    const isTruce = ShenYM.I.getNewSyStage() === SYStage.SY_OVER;
    const hasTask = !isTruce && !SYTaskM.I.isNoneTask();
    this.MainTask.active = hasTask;
    this.swNode.active = !hasTask && !this.ismaxsw;
    if (hasTask) E.I.onE(EId.On_SY_CheckMainTaskGuide);
  }

  private get ismaxsw(): boolean {
    const { positionRow } = ShenYM.I;
    return !positionRow || !Config.I.Cfg_ShenWei_Data[positionRow.Id + 1];
  }

  private onShenW(): void {
    const { positionRow, isTaskPointerShown } = ShenYM.I;
    this.swName.string = positionRow?.GodName ?? '';
    this.swHand.active = isTaskPointerShown;
    this.showSWTaskPro();
    this.onUpdateBuildeingNum();
    this.updateMainTaskActive();
  }

  /** Of the tasks that lead to the next god position. */
  private showSWTaskPro(): void {
    const { ahitaskNum, allTaskNum } = SYSWM.I.gShenWeiInfo();
    this.swProgress.string = `${ahitaskNum}/${allTaskNum}`;
  }

  private onUpdateBuildeingNum(): void {
    this.altrCount.string = `${SyMapM.I.getBuildeingNum()}/${ShenYM.I.positionRow?.AltarNum ?? 0}`;
  }

  private onSyMapEnter(): void {
    this.borrowChat();
    this.showTimes(true);
    this.showStage();
    this.onShenW();
  }

  private onFBStageChange(): void {
    this.showStage();
  }

  /** The popup with the output comes only on the reply to a tap. */
  private onShwSypddt(isAsked: boolean): void {
    if (isAsked) UIMgr.I.showPrefab(DOMAIN_VIEW.essence, GmMgr.I.defaultUI);
  }

  // The link

  showNetFailBox(): void {
    showNetFailBox();
  }

  private onReLogin(): void {
    this.newdesc.string = '正在重新连接...';
  }

  private clearReloginRes(): void {
    this.showStage();
  }

  private onClose(): void {
    LobyCt.I?.takeBack(this.node);
    this.holder.active = false;
  }

  // The pointer

  /** Points at the own figure from the edge of the screen, while it is out of sight. */
  onUpdateHeadPos(own: Vec2, middle: Vec2): void {
    const [width, height] = [AutoResolution.rootWidth, AutoResolution.rootHeight];
    const d = { x: middle.x - own.x, y: middle.y - own.y };
    const isFar = Math.abs(d.x) >= width / 2 || Math.abs(d.y) >= height / 2;
    if (isFar !== this.holder.active) {
      this.holder.active = isFar;
      E.I.onE(EId.On_SYMap_CheckStandRole);
    }
    if (!isFar) return;
    this.head_frame.angle = this.getHeadAngle(own, middle);
    const reach = width / 2 - this.head_frame.height * this.head_frame.anchorY - POINTER_ROOM.beside;
    this.holder.x = d.x > 0 ? -reach : reach;
    const top = height / 2 - POINTER_ROOM.above;
    const foot = POINTER_ROOM.below - height / 2;
    this.holder.y = Math.max(foot, Math.min(-d.y, top));
  }

  /** The arrow of the picture points up. */
  private getHeadAngle(own: Vec2, middle: Vec2): number {
    return (Math.atan2(own.y - middle.y, own.x - middle.x) * 180) / Math.PI - 90;
  }

  showGM(): void {
    this.gmTool.active = page.gm !== undefined && RoleM.I.d.GM === 1;
    UIMgr.I.clk(this.gmTool, () => Views.GMTools.Show(), this);
  }
}
