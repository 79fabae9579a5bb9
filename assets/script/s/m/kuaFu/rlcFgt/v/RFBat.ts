import { type Label, type Node, type Toggle, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { MEDALS, showMedal } from '#s/com/medals';
import { RewardM } from '#s/com/model/RewardM';
import { OwnExit } from '#s/com/SceQut';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { confirmLeaving, goForMonster, goForPlayer, standStill } from '#s/m/boss/roleInScene';
import type { BosBlg } from '#s/m/boss/v/com/BosBlg';
import type { SceneControls } from '#s/m/boss/v/com/SceneControls';
import { HmRnIt } from '#s/m/boss/v/rows/HmRnIt';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { YiJiPlayer } from '#types/proto';
import { RlcFgtM } from '../RlcFgtM';
import { RlcFgtN } from '../RlcFgtN';
import { RFDelg } from './RFDelg';
import { RFRank } from './RFRank';
import { holderOf, shortName } from './words';

enum ListType {
  enemies,
  damage,
}

const GREEN = '#46ff69';
const RED = '#ff4242';
const SURE = 2;

/** As the ownership panel reads it: item, mark and count. */
const prizeText = (group: number) =>
  String2Items(RewardM.I.gReward(group))
    .map(({ id, num }) => `${id}:${SURE}:${num}`)
    .join('|');

/** The controls over a relic's scene. */
export class RFBat extends SceneOverlay {
  BosBlgInst!: BosBlg;
  controls!: SceneControls;
  btn_del!: Node;
  lbl_hld!: Label;
  nde_LF!: Node;
  nde_LUF!: Node;
  nde_tip!: Node;
  lbl_tipTime!: Label;
  svCnt!: List;

  protected readonly instanceType = OwnExit.RelicContest;

  private Type = ListType.damage;
  private dataList: readonly { Player?: YiJiPlayer | null; Damage?: number }[] = [];
  private QuestTime = 0;
  private bossLockBloodTime = 0;
  private actEndState = false;

  private set aFgtF(on: boolean) {
    this.controls.atFgt.set(on);
  }

  override start(): void {
    this.addE(EId.On_RlcInfoData, this.upHldUi);
    this.addEach([EId.On_PlayerInMapChange, EId.On_RlcDemageRank, EId.On_RlcEnemyPlayer], this.upRnkUi);
    this.addE(EId.On_ClickFightForBossMaster, this.onClkPlayer);
    this.addE(EId.On_RlcBossInfoUp, this.upBossInfo);
    E.I.addEach([EId.On_RlcLeaveScene, EId.On_S2CYiJiActEnd], () => (this.aFgtF = false), this);
    this.addE(EId.On_BossChangeTarget, () => this.controls.atFgt.isOn && this.walkFgt());
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.controls.atFgt.set(false));
    this.addE(EId.On_ClickSceneBossInfoHead, () => this.walkFgt());
    this.addEach([EId.On_InitMonsterToMap, EId.On_RlcJoinScene], this.sceneStart);
    this.addEach([EId.On_MonsterEnterMap, EId.On_MonsterLeaveMap], this.upBossInfo);
    this.addE(EId.On_CLICK_CHACTER_END, (_, { userID }) => this.clkMstEnd(userID));
    this.BosBlgInst.onGiveUp = () => RlcFgtN.I.C2SRlcGiveUpOwner(RlcFgtM.I.curId);
    this.controls.setup({ attack: () => this.walkFgt(), leave: () => this.askToLeave() });
    RedDot.Add(RId.KuaFu_YJZD_Delg, this.btn_del, v2(25, 36));
    this.sceneStart();
  }

  override uptPerS(): void {
    const left = this.bossLockBloodTime - Now();
    this.nde_tip.active = left > 0;
    if (left > 0) this.lbl_tipTime.string = `${left}秒后可攻击首领`;
  }

  upTogUi({ node }: Toggle): void {
    this.Type = Number(node.name);
    this.upRnkUi();
  }

  flipList(): void {
    this.nde_LUF.active = this.nde_LF.active;
    this.nde_LF.active = !this.nde_LF.active;
    this.upRnkUi();
  }

  showScores(): void {
    RFRank.Show(RlcFgtM.I.curId);
  }

  showCommissions(): void {
    RFDelg.Show();
  }

  callHelp(): void {
    if (this.actEndState) MsgToast.Show('遗迹争夺活动已结束');
    else if (this.QuestTime > Now()) MsgToast.Show(`${this.QuestTime - Now()}秒后可再次请求`);
    else {
      this.QuestTime = Now() + Config.I.Cfg_Config_YJZD.YJZDHelpCDTimes;
      RlcFgtN.I.C2SRlcCallHelp(RlcFgtM.I.curId);
    }
  }

  onListVRender(item: Node, index: number): void {
    const row = item.need('', HmRnIt);
    const { Player: player, Damage } = this.dataList[index] ?? {};
    row.onTap = () => player && E.I.onE(EId.On_ClickFightForBossMaster, player.UserId, player.LoginAreaId);
    TitleIcon.setPlyHead(player?.Head ?? 0, row.SpriteHead, player?.HeadFrame ?? 0, row.SpriteHeadBg);
    row.LabelBat.string = player ? shortName(player) : '虚位以待';
    row.LabelBat.node.color = player && player.LoginAreaId !== RoleM.I.d.LoginAreaId ? RED : GREEN;
    showMedal(row.SpriteRank, this.Type === ListType.damage ? index + 1 : 0, 'i/com/g/phb_bm_');
    row.value.string = Damage === undefined ? '' : ConvertNum(Damage);
    row.value.node.color = RED;
  }

  /** The lobby keeps these controls from one visit to the next. */
  private sceneStart(): void {
    const { curId, EntrustId } = RlcFgtM.I;
    const area = Config.I.Cfg_YJZDInfo[curId];
    if (area?.AdscPrize && area.EntrustPrize)
      this.BosBlgInst.sRwd('', prizeText(area.AdscPrize), prizeText(area.EntrustPrize));
    this.actEndState = false;
    this.aFgtF = true;
    this.BosBlgInst.setTimeOut('', 0);
    EntrustN.I.wt_info(EntrustId);
    if (this.isHere) {
      RlcFgtN.I.C2SRlcInfo();
      RlcFgtN.I.C2SRlcAreaScrData(curId);
    }
    this.upBossInfo();
    this.upHldUi();
    this.upRnkUi();
  }

  private upHldUi(): void {
    const area = RlcFgtM.I.getRlcInfoById(RlcFgtM.I.curId);
    this.lbl_hld.string = holderOf(RlcFgtM.I.curId);
    if (!area) return;
    this.actEndState ||= area.SceneCloseTime > 0;
    this.BosBlgInst.setTimeOut('场景关闭倒计时', area.SceneCloseTime);
    this.bossLockBloodTime = area.bossLockBloodTime;
    this.uptPerS();
  }

  private upRnkUi(): void {
    const { RlcDemageRank, RlcEnemyPlayer } = RlcFgtM.I;
    this.dataList = this.Type === ListType.damage ? RlcDemageRank : RlcEnemyPlayer.map((Player) => ({ Player }));
    this.svCnt.numItems = Math.max(this.dataList.length, this.Type === ListType.damage ? MEDALS : 0);
  }

  private upBossInfo(): void {
    this.BosBlgInst.uptUI(RlcFgtM.I.bossInfo);
  }

  private onClkPlayer(wantedId?: number, wantedArea?: number): void {
    const owner = RlcFgtM.I.RlcOwnerPlayer?.Player;
    const userId = wantedId || owner?.UserId;
    const areaId = wantedArea || owner?.LoginAreaId;
    if (!userId || !areaId) return;
    if (userId === RoleM.I.d.UserId) MsgToast.Show('不能攻击自己');
    else if (areaId === RoleM.I.d.LoginAreaId) MsgToast.Show('不能攻击本服玩家');
    else this.walkFgt(userId);
  }

  private walkFgt(userId?: number): void {
    if (!this.isHere) return;
    if (userId) goForPlayer(userId);
    else if (this.bossLockBloodTime <= Now() && RlcFgtM.I.bossInfo.Hp) goForMonster();
  }

  private clkMstEnd(unitId: number): void {
    if (!MapMgr.I.mapAllMonster.has(unitId) || this.bossLockBloodTime <= Now()) return;
    standStill();
    MsgToast.Show(this.lbl_tipTime.string);
  }

  private askToLeave(): void {
    const { curId } = RlcFgtM.I;
    const question = `是否退出${Config.I.Cfg_YJZDInfo[curId]?.Name ?? ''}场景？`;
    confirmLeaving(question, () => RlcFgtN.I.C2SRlcLeaveScene(curId), { btnType: MsgBoxBtnType.Cancel_Confirm });
  }
}
