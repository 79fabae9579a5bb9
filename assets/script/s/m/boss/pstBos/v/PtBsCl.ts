import { act, escapeRichText, instantiate, Label, type Node, RichText, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { realmFull } from '#m/uts/gameTexts';
import { WorldStrFormat } from '#m/uts/texts';
import { clipped } from '#s/m/com/sceneRanks';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { LineUpFn } from '#s/m/temPrt/ids';
import { TitleIcon } from '#s/uts/TitleIcon';
import type {
  S2CPlayerEnterMap,
  S2CPlayerLeaveMap,
  S2CTeamFightStateChange,
  S2CXuanShangBossInfo,
  S2CXuanShangResult,
} from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { askToLeave } from '../../roleInScene';
import { SceneBossInfo } from '../../SceneBossInfo';
import { BossSceBse } from '../../v/com/BossSceBse';
import { CalTip } from './CalTip';

const EARLY = '是否提前退出当前讨伐战斗？\n将无法获得任何奖励且悬赏降为最低品质';
const NAME_LETTERS = 6;
const NOTICE = { apart: 50, restSeconds: 1, fadeSeconds: 0.5 };

/** The bar of the bounty's scene: the boss, the time that is left, the three fighters and the call for help. */
export class PtBsCl extends BossSceBse {
  slots: Node[] = [];
  nde_TipP!: Node;
  nde_plyTip!: Node;
  BT_ZH!: Node;
  nde_callTip!: Node;
  teamUpBtn!: Node;
  nde_rightF!: Node;
  nde_rightUF!: Node;
  fighting!: Node;

  LeaderUserID = 0;
  isCallFlag = false;

  /** The bounty is won, and the scene is left once its result has been read. */
  private isWon = false;
  /** When the shown bounty runs out. */
  private until = 0;

  private get isLeader(): boolean {
    return this.LeaderUserID === RoleM.I.d.UserId;
  }

  override onLoad(): void {
    this.initSuper(MapType.XSBOSS, true);
    this.controls.atFgt.onSwitch = (on) => this.autoFgt(on);
    this.BosBlgInst?.hideRwdBtn();
    RedDot.Add(RId.TeamUnit_Red, this.teamUpBtn, { x: 23, y: 30 });
    AiaCfg.I.showEffect('e/boss/ui_8065', this.BT_ZH.need('NodeAni'), 'loop');
    this.addE(EId.On_S2CXuanShangBossCallHelp, this.hideBtn);
    this.addE(EId.On_S2CXuanShangBossJoinScene, this.startAnew);
    this.addEach([EId.On_S2CXuanShangBossGiveUp, EId.On_AutoGameBackMap], this.backoutMap);
    this.addE(EId.On_S2CTeamFightStateChange, this.onTSChange);
    this.addE(EId.On_S2CXuanShangMonsterData, this.uBsInfo);
    this.addE(EId.On_S2CXuanShangBossInfo, this.upBounty);
    this.addE(EId.On_PlayerInMapChange, this.upTeamUi);
    this.addE(EId.On_S2CXuanShangResult, this.onXSEnd);
    this.addE(EId.On_MAP_DATA_COMPLETE, this.onJoinScene);
    this.addE(EId.On_OutBossScene, this.leftScene);
    this.onJoinScene();
  }

  callHelp(): void {
    CalTip.Show();
  }

  flip(): void {
    this.nde_rightF.active = this.nde_rightUF.active;
    this.nde_rightUF.active = !this.nde_rightF.active;
  }

  showLineUp(): void {
    Link.I.To(LineUpFn.teamLineUp);
  }

  protected override attack(): void {
    if (this.isLeader || SetM.I.AutoHelperState) this.walkFgt();
  }

  protected override clkExit(): void {
    if (this.actOver) this.backoutMap();
    else askToLeave(EARLY, () => this.backoutMap(), { btnType: MsgBoxBtnType.Cancel_Confirm });
  }

  protected override _sceneReady(): void {
    this.onJoinScene();
  }

  protected override _mstEnterMap(): void {
    this.onJoinScene();
  }

  protected override _clkMstHead(id: number): void {
    if (this.isLeader) this.walkFgt(0, false, id);
    else MsgToast.Show('非队长无法挑战');
  }

  protected override _fgtRstClose(): void {
    if (this.isWon) this.backoutMap();
    else this.controls.atFgt.rest();
  }

  private startAnew(): void {
    this.isCallFlag = this.isWon = this.actOver = this.fighting.active = false;
    this.LeaderUserID = 0;
    this.setAutoFgt(false);
    this.onJoinScene();
  }

  private leftScene(): void {
    if (!this.actOver) return;
    this.actOver = this.isWon = false;
    SetN.I.s_helpNext();
  }

  private onJoinScene(): void {
    this.until = BossM.I.xs_bossInfo?.XuanShangLimitTimeStamp ?? 0;
    this.BosBlgInst?.setTimeOut('讨伐倒计时', this.until);
    this.uBsInfo();
  }

  /** After a login in the scene, the bounty may come later than its boss. */
  private upBounty({ Status, XuanShangLimitTimeStamp }: S2CXuanShangBossInfo): void {
    if (!Status || XuanShangLimitTimeStamp === this.until) return;
    this.onJoinScene();
    this.upTeamUi();
  }

  private uBsInfo(): void {
    const boss = BossM.I.xs_MonsterInfo;
    if (!boss || !this.isHere) return;
    const { MonsterID: BossId, MonsterLevel, CurHp: Hp, MaxHP: MHp } = boss;
    this.uptBlgBos(new SceneBossInfo({ InstanceType: MapType.XSBOSS, BossId, BLv: `${MonsterLevel}级`, Hp, MHp }));
    if (this.LeaderUserID === boss.LeaderUserID) return;
    this.LeaderUserID = boss.LeaderUserID;
    this.upTeamUi();
  }

  private upTeamUi(changed?: S2CPlayerEnterMap | S2CPlayerLeaveMap): void {
    if (!this.isHere) return;
    const others = [...MapMgr.I.mapAllRole].filter(([userId]) => userId !== RoleM.I.d.UserId);
    const fighters = [
      [RoleM.I.d.UserId, RoleM.I.d] as const,
      ...others.map(([userId, { roleModel }]) => [userId, roleModel.d] as const),
    ].sort(([a], [b]) => Number(b === this.LeaderUserID) - Number(a === this.LeaderUserID));
    this.slots.forEach((slot, at) => {
      const who = fighters.at(at)?.[1];
      TitleIcon.setPlyHead(
        who?.Show_Head ?? 0,
        slot.need('head', Sprite),
        who?.Show_HeadFrame ?? 0,
        slot.need('frame', Sprite),
      );
      slot.need('LabelBat', Label).string = who
        ? WorldStrFormat(who.WorldName) + clipped(who.Nick, NAME_LETTERS)
        : '虚位以待';
    });
    const ally = changed && 'A' in changed && others.find(([userId]) => userId === changed.UserId);
    if (ally && this.isLeader) this.announce(ally[1].roleModel);
    this.showBtn(fighters.length >= this.slots.length);
  }

  private announce({ d }: RoleM): void {
    const notice = instantiate(this.nde_plyTip);
    const name = escapeRichText(WorldStrFormat(d.WorldName) + d.Nick);
    notice.need('RichTip', RichText).string = `${realmFull(d.RealmLevel)}<color=#62cbe5>${name}</c>前来助战`;
    notice.active = true;
    notice.x = -NOTICE.apart * this.nde_TipP.childrenCount;
    notice.y = 0;
    this.nde_TipP.addChild(notice);
    const rise = act.parallel(act.moveTo(NOTICE.fadeSeconds, 0, 100), act.fadeTo(NOTICE.fadeSeconds, 100));
    notice.runAction(act.sequence(act.wait(NOTICE.restSeconds), rise));
    // The bar is hidden in a fight, which may begin at once.
    this.after(1000 * (NOTICE.restSeconds + NOTICE.fadeSeconds), () => notice.destroy());
  }

  private showBtn(isFull: boolean): void {
    const row = Config.I.Cfg_Boss_XuanShangList[BossM.I.xs_bossInfo?.XuanShangID ?? 0];
    const leads = Boolean(row) && this.isLeader && !this.actOver;
    this.BT_ZH.active = leads && Boolean(row?.AllowHelp) && !this.isCallFlag && !isFull;
    this.nde_callTip.active = leads && !isFull;
    if (!leads || (row?.AllowHelp && !isFull)) return;
    this.setAutoFgt(true);
    this.controls.atFgt.goOn();
  }

  private hideBtn(): void {
    this.isCallFlag = true;
    this.BT_ZH.active = false;
  }

  private autoFgt(on: boolean): void {
    if (this.isLeader || SetM.I.AutoHelperState) this.controls.atFgt.switchTo(on);
    else MsgToast.Show('非队长无法挑战');
  }

  private onTSChange({ State }: S2CTeamFightStateChange): void {
    this.fighting.active = State > 0;
  }

  private onXSEnd({ Win, Score }: S2CXuanShangResult): void {
    this.actOver = true;
    this.isWon = Win > 0;
    MsgToast.Show(Win ? `讨伐成功${Score ? `，悬赏积分+${Score}` : ''}` : '讨伐时间已到，悬赏失败');
    if (!Win) this.backoutMap();
  }

  private backoutMap(): void {
    if (this.isHere) BossN.I.leaveScene();
  }
}
