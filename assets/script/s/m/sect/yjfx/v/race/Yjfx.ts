import { act, clamp, isValid, type Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showLayer } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat2 } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { GKM } from '#s/m/stage/GKM';
import type { S2CYJFXComplete, S2CYJFXUseItem, SectFigure, ShowYJFXMatchData } from '#types/proto';
import { PROP_ITEM, PROPS, type Prop, RaceStage } from '../../ids';
import { YJFXM } from '../../YJFXM';
import { YJFXN } from '../../YJFXN';
import { showRaceRules } from '../raceRules';
import { PropPopup } from './PropPopup';
import { YjCmpt } from './YjCmpt';
import { YjDJ } from './YjDJ';
import { YjEnd } from './YjEnd';
import { YjStat } from './YjStat';
import { YjSword } from './YjSword';
import { LaneTabs, YjTeam } from './YjTeam';

const PARTS = 'p/m/sect/yjfx/com/';
const STAGES = ['下期报名开启时间', '报名阶段', '比赛阶段'];
const OWN_SLOT = 1;
/** How far ahead of the own rank the sects of the other slots are. */
const AHEAD: Record<number, number> = { 2: 1, 3: -1, 4: 2 };
const TO_LINE_SECONDS = 0.5;
/** Of the far layer with each step; the near one is three times as fast. */
const SPEED = 2;
const STEP_SECONDS = 0.03;
const HALF_SCREEN = 360;
/** The first aboard stands at the tip, the others behind. */
const TIP = { x: 265, y: 12, pitch: 70, gap: 35, scale: 0.5 };

const isOwn = ({ UserId }: SectFigure) => UserId === RoleM.I.d.UserId;

/** The course of the sword race: the sky, the swords that are near the own one, and all that members can do. */
export class Yjfx extends CmpBse {
  declare static readonly I: Yjfx | null;

  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/yjfx/Yjfx', GmMgr.I.sectUI);
  }

  bg1Nd!: Node;
  bg2Nd!: Node;
  btnDJ!: Node;
  /** The buttons of `PROPS`, and the counts on them. */
  props: Node[] = [];
  counts: Label[] = [];
  bufClose!: Node;
  stageLab!: Label;
  actTLab!: Label;
  aniUIP!: Node;
  matchUIP!: Node;
  layerBuff!: Node;

  private readonly actId = YJFXM.I.getActId();
  private stageEndT = 0;
  private djInfoCpt: YjDJ | null = null;
  private ani_dj: YjSword | null = null;
  private selfHadDj = false;
  private matchCpt: YjCmpt | null = null;
  private bgOpen = true;
  private skUINode: Node | null = null;
  private sltMark: Node | null = null;
  private readonly localkToSword = new Map<number, YjSword>();
  private showEndLine = false;
  private moveX = 0;
  private moveX2 = 0;
  private addT = 0;
  private __oneSecond = 1;

  override onLoad(): void {
    // A fight of the player's team closes the windows, but not the place where he stands.
    this.node.forever = true;
  }

  override start(): void {
    this.addE(EId.On_YJFX_DJInfo, this.showDJ);
    this.addE(EId.On_YJFX_Match, this.match);
    this.addE(EId.On_YJFX_Stage, this.stage);
    this.addE(EId.On_YJFX_Complete, this.complete);
    this.addE(EId.On_YJFX_UseItem, this.useItem);
    this.addE(EId.On_YJFX_uptBag, this.uptBag);
    this.addEach([EId.On_ExitCurrScene, EId.On_SYMap_Enter], this.exitOut);
    this.addE(EId.On_FIGHT_STAR, this.fgtStart);
    this.addE(EId.On_FIGHT_END, this.fgtEnd);
    YJFXM.I.changeUI(false, !RoleM.I.isFighting);
    GKM.I.holdFor(this);
    this.uptBag();
    this.stage();
  }

  override onDestroy(): void {
    if (Yjfx.I) return;
    YJFXM.I.changeUI(true, !RoleM.I.isFighting);
  }

  // Buttons

  channel(): void {
    const size = { width: 660, height: 660 };
    UIMgr.I.showWindowFrameMiddle({ prefabName: 'p/m/sect/yjfx/YjYunG', size, title: '运功' });
  }

  board(): void {
    if (this.selfHadDj) MsgToast.Show('已登剑');
    else YJFXN.I.dengJian();
  }

  showRules(): void {
    showRaceRules(this.actId);
  }

  leave(): void {
    YJFXN.I.leave(YJFXM.I.stageData?.State === RaceStage.waiting, false);
  }

  showHuDun(): void {
    this.showSkUI('HuDun');
  }

  showQiangHua(): void {
    this.showSkUI('QiangHua');
  }

  showZhangQi(): void {
    this.showSkUI('ZhangQi');
  }

  showYuJian(): void {
    this.showSkUI('YuJian');
  }

  closeProp(): void {
    this.skUINode?.destroy();
    this.skUINode = null;
    if (isValid(this.sltMark)) this.sltMark.active = false;
    this.bufClose.active = false;
  }

  private showSkUI(prop: Prop): void {
    const [name, lift] = prop === 'YuJian' || prop === 'ZhangQi' ? ['YjPrp2', 220] : ['YjPrp1', 180];
    const button = this.props[PROPS.indexOf(prop)];
    this.closeProp();
    const mark = button.need('SpriteSel');
    this.sltMark = mark;
    mark.active = this.bufClose.active = true;
    const callFunc = (node: Node) => {
      // Another may have been asked for meanwhile.
      if (isValid(this.skUINode) || this.sltMark !== mark || !mark.active) return node.destroy();
      this.skUINode = node;
      node.name = 'YJCptNode';
      node.need('', PropPopup).setData(PROP_ITEM[prop]);
      const { x, y } = button.toNode(this.node);
      const room = HALF_SCREEN - node.width / 2;
      node.setPosition(clamp(x, -room, room), y + lift);
    };
    UIMgr.I.createUi({ prefabName: PARTS + name, parent: this.node, callFunc });
  }

  // The stages

  private stage(): void {
    const { State, EndTimes, RewardTips, RewardItems, SectDengJian } = YJFXM.I.stageData ?? {};
    if (State === undefined) return;
    this.stageLab.string = STAGES[State];
    this.stageEndT = EndTimes ?? 0;
    this.showProps(false);
    if (RewardTips && RewardItems) YjStat.Show(RewardItems);
    if (State === RaceStage.signUp) this.beginSignUp();
    this.btnDJ.active = State === RaceStage.signUp && !this.selfHadDj;
    if (State !== RaceStage.race) return;
    this.endSignUp();
    if (YJFXM.I.matchData && SectDengJian) this.match();
    else this.showDJSword([]);
  }

  /** Also clears the last race away. */
  private beginSignUp(): void {
    if (this.localkToSword.size) {
      this.aniUIP.clearChildren();
      this.localkToSword.clear();
      this.matchUIP.clearChildren();
      this.matchCpt = null;
      this.bgOpen = true;
      this.showEndLine = false;
      this.selfHadDj = false;
    }
    this.showDJ();
  }

  private endSignUp(): void {
    this.djInfoCpt?.node.destroy();
    this.djInfoCpt = null;
    this.ani_dj?.destroy();
    this.ani_dj = null;
  }

  private showDJ(): void {
    const info = YJFXM.I.dengJianInfo;
    if (!info || YJFXM.I.stageData?.State !== RaceStage.signUp) return;
    this.btnDJ.active = !this.selfHadDj;
    this.showDJSword(info.ShowDengJianInfo);
    if (this.djInfoCpt) {
      this.djInfoCpt.setData(info);
      return;
    }
    const callFunc = (node: Node) => {
      const latest = YJFXM.I.dengJianInfo;
      if (this.djInfoCpt || !latest || YJFXM.I.stageData?.State !== RaceStage.signUp) return node.destroy();
      this.djInfoCpt = node.need('', YjDJ);
      this.djInfoCpt.setData(latest);
    };
    UIMgr.I.createUi({ prefabName: `${PARTS}YjDJ`, parent: this.matchUIP, callFunc });
  }

  private showDJSword(players: readonly SectFigure[]): void {
    if (!isValid(this.ani_dj)) {
      this.ani_dj = this.createSword(null);
      this.place(this.ani_dj, OWN_SLOT);
      this.aniUIP.addChild(this.ani_dj);
    }
    this.roleToSword(this.ani_dj, players);
  }

  // The race

  private match(): void {
    const own = YJFXM.I.ownMatch();
    if (!own) return;
    this.endSignUp();
    this.showProps(true);
    this.sectSword(own, OWN_SLOT);
    for (const [slot, ahead] of Object.entries(AHEAD)) {
      const rival = YJFXM.I.matchData?.ShowMatchInfo.find(({ Rank }) => Rank === own.Rank - ahead);
      const sword = this.localkToSword.get(Number(slot));
      if (rival) this.sectSword(rival, Number(slot));
      else if (isValid(sword)) sword.active = false;
    }
    this.showOverlay();
  }

  private showOverlay(): void {
    if (isValid(this.matchCpt)) {
      this.matchCpt.setData(YJFXM.I.matchData!);
      return;
    }
    const callFunc = (node: Node) => {
      if (isValid(this.matchCpt) || !YJFXM.I.matchData) return node.destroy();
      this.matchCpt = node.need('', YjCmpt);
      this.matchCpt.setData(YJFXM.I.matchData);
      if (this.showEndLine && YJFXM.I.ownMatch()?.Complete) this.matchCpt.showEndLine(false);
    };
    UIMgr.I.createUi({ prefabName: `${PARTS}YjCmpt`, parent: this.matchUIP, callFunc });
  }

  private createSword(sect: ShowYJFXMatchData | null): YjSword {
    const sword = new YjSword(sect);
    const callFunc = (node: Node) => {
      const lane = node.need('', YjTeam);
      lane.swordUIP.addChild(sword.roleNd, 1);
      sword.teamSword = lane;
      if (sword.matchData) lane.uptSect(sword.matchData);
      else lane.showStatic();
    };
    UIMgr.I.createUi({ prefabName: `${PARTS}YjTeam`, parent: sword, callFunc });
    return sword;
  }

  private place(sword: YjSword, slot: number): void {
    const [x, y, scale, depth] = YJFXM.SwordPos[slot];
    sword.setPosition(slot === OWN_SLOT && this.showEndLine ? depth : x, y);
    sword.scale = scale;
    sword.zIndex = 200 - depth;
  }

  private sectSword(sect: ShowYJFXMatchData, slot: number): void {
    for (const [other, sword] of this.localkToSword) {
      if (other === slot || sword.matchData?.SectId !== sect.SectId) continue;
      sword.destroy();
      this.localkToSword.delete(other);
    }
    let sword = this.localkToSword.get(slot);
    if (!isValid(sword)) {
      sword = this.createSword(sect);
      this.aniUIP.addChild(sword);
      this.localkToSword.set(slot, sword);
    }
    sword.active = true;
    sword.matchData = sect;
    this.place(sword, slot);
    sword.teamSword?.uptSect(sect);
    this.roleToSword(sword, sect.ShowDengJianInfo);
    if (slot === OWN_SLOT && (sect.Complete || sect.JieSuan)) this.crossLine(sect, sword);
  }

  /** The player stands at the tip, or the first of a crew without him. */
  private roleToSword(sword: YjSword, players: readonly SectFigure[]): void {
    if (players.some(isOwn)) {
      this.selfHadDj = true;
      this.btnDJ.active = false;
    }
    const crew = players.map(({ UserId }) => UserId).join();
    if (sword.crew === crew) return;
    sword.crew = crew;
    sword.roleNd.clearChildren();
    const tip = Math.max(0, players.findIndex(isOwn));
    const ahead = Number(players.some(isOwn));
    for (const [at, player] of players.entries()) {
      const model = RoleM.I.GetUser(player);
      model.d.Show_Wing_Skin = 0;
      const figure = AiaMgr.I.getRoleNodeByRoleModel(model, true);
      figure.plates.userName = '';
      figure.plates.showHideTitle(false);
      const behind = at === tip ? 0 : TIP.pitch * (at + ahead) + TIP.gap;
      figure.setPosition(TIP.x - behind, behind && at % 2 ? TIP.y / 2 : TIP.y);
      figure.scale = behind ? TIP.scale : 1;
      sword.roleNd.addChild(figure, players.length - at + 1);
    }
  }

  private crossLine(own: ShowYJFXMatchData, sword: YjSword): void {
    const [start, y, , finish] = YJFXM.SwordPos[OWN_SLOT];
    const isNews = own.JieSuan && !YJFXM.I.showResult;
    const glides = isNews && own.Complete && !this.showEndLine;
    const arrive = () => {
      this.bgOpen = false;
      if (isNews) YjEnd.show(own);
    };
    this.showEndLine = true;
    YJFXM.I.showResult ||= isNews;
    this.matchCpt?.showEndLine(glides);
    sword.x = glides ? start : finish;
    if (glides) sword.runAction(act.sequence(act.moveTo(TO_LINE_SECONDS, finish, y), act.call(arrive)));
    else arrive();
  }

  override update(dt: number): void {
    this.scroll(dt);
    this.__oneSecond -= dt;
    if (this.__oneSecond > 0) return;
    this.__oneSecond = 1;
    this.uptPerS();
  }

  private scroll(dt: number): void {
    const isRacing = this.bgOpen && YJFXM.I.stageData?.State === RaceStage.race;
    this.addT += dt;
    if (isRacing && this.addT < STEP_SECONDS) return;
    this.addT = 0;
    const width = Math.floor(this.bg1Nd.parent!.width);
    const next = (offset: number, whole: number, by: number) => (isRacing && width - offset < whole ? offset - by : 0);
    this.moveX = next(this.moveX, width * this.bg1Nd.childrenCount, SPEED);
    this.moveX2 = next(this.moveX2, this.bg2Nd.width, 3 * SPEED);
    this.bg1Nd.x = this.moveX - width / 2;
    this.bg2Nd.x = this.moveX2 - width / 2;
  }

  override uptPerS(): void {
    if (this.stageEndT > 0) {
      this.ani_dj?.teamSword?.closeTips(LaneTabs.none);
      this.actTLab.string = toDateFormat2(this.stageEndT, 'H:i:s');
      if (this.stageEndT <= Now() && YJFXM.I.stageData?.State === RaceStage.race) this.timeIsUp();
    }
    const race = YJFXM.I.matchData;
    if (!race || !this.bgOpen || YJFXM.I.stageData?.State !== RaceStage.race) return;
    for (const sect of race.ShowMatchInfo) if (!sect.Complete) sect.Distance += sect.Speed;
    for (const { active, matchData, teamSword } of this.localkToSword.values())
      if (active && matchData) teamSword?.uptSect(matchData);
    this.matchCpt?.setData(race);
  }

  private timeIsUp(): void {
    this.stageEndT = 0;
    this.bgOpen = false;
    const own = YJFXM.I.ownMatch();
    const sword = this.localkToSword.get(OWN_SLOT);
    if (own && isValid(sword)) this.crossLine(own, sword);
  }

  private complete(sect: S2CYJFXComplete): void {
    MsgToast.Show(`${YJFXM.nameOf(sect)}抵达终点，名列第${sect.Rank}`);
  }

  private useItem({ ItemId, Num, SectId }: S2CYJFXUseItem): void {
    const target = YJFXM.I.matchInfoById(SectId);
    const prop = Config.I.Cfg_YJFX_ItemUse[ItemId]?.Name;
    if (target) MsgToast.Show(`对${YJFXM.nameOf(target)}使用了${prop}×${Num}`);
  }

  private uptBag(): void {
    for (const [at, label] of this.counts.entries()) label.string = YJFXM.I.itemMap[PROP_ITEM[PROPS[at]]]?.N ?? 0;
  }

  private showProps(shown: boolean): void {
    for (const button of this.props) button.active = shown;
    if (!shown) this.closeProp();
  }

  /** The role is on its way to another scene. */
  private exitOut(): void {
    YJFXN.I.leave(true, false);
  }

  private fgtStart(): void {
    showLayer(this.node, false);
    YJFXM.I.changeUI(true, true);
  }

  private fgtEnd(): void {
    showLayer(this.node, true);
    YJFXM.I.changeUI(false, true);
  }
}
