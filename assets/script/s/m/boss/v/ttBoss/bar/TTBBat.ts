import { instantiate, isValid, type Label, type Node, type Prefab, v2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { SceneBattle } from '#m/battle/SceneBattle';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { tellRefusal } from '#m/ui/OpenRequests';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { AT_RIGHT_EDGE, Fold, type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import type { SRankList } from '#s/m/com/v/SRankList';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { ProtoId, type S2CTtBossFightBoss } from '#types/proto';
import { BossFn } from '../../../ids';
import { confirmLeaving, monsterOnMap } from '../../../roleInScene';
import { SKY_MAP, SKY_RULES, SKY_STAGES, SkyStage } from '../../../ttBoss/ids';
import { type SkyBoss, TTBossM } from '../../../ttBoss/TTBossM';
import { TTBossN } from '../../../ttBoss/TTBossN';
import { FieldBar, TAP_TIP } from '../../field/FieldBar';
import { TTBOvr } from './TTBOvr';

const LINE_UP_FN = 36;
const SHIELD = { effect: 5107, name: 'monsterShield' };
const OVER_THE_FIGHT = 999;
const TITLES = ['掉落预览', '归属奖励', '击杀大奖'];
/** The tower has one list of teams. */
const TEAM_KEY = 1;

const bossesNow = () => TTBossM.I.getMsts(TTBossM.I.currStageId);

function entryOf({ cfg, info }: SkyBoss): SRKItemData {
  const leader = info?.BossOwner?.OwnerLeader?.UserId ?? 0;
  return {
    Type: SRKItemType.Monster_HP_Owner_State,
    MonsterId: cfg.MonsterId,
    State: Number(!info?.State),
    Hp: info?.CurrHp ?? 0,
    MaxHp: info?.MaxHP ?? 0,
    Owner: TTBossM.I.isOwnLeader(leader),
  };
}

/** The bar of the sky tower: the stage's bosses, the teams' measure, rewards, rules, team and ranking. */
export class TTBBat extends FieldBar {
  rkInst!: SRankList;
  prevRwdBtn!: Node;
  teamUpBtn!: Node;
  ipeLab!: Label;
  /** The rank button once more, for the battle scene. */
  rankButton!: Prefab;

  private rkBtn: Node | null = null;

  protected get isKnown(): boolean {
    return TTBossM.I.currStageId > 0;
  }

  override onLoad(): void {
    this.begin(SKY_MAP);
    this.addE(EId.On_TTBossActInfo, this.whileHere(this.uptUI));
    this.addE(EId.On_TTBossInfo, this.whileHere(this.uptUI));
    this.addE(EId.On_TTBosFgtEndReport, this.whileHere(this.uptUI));
    this.addE(EId.On_S2CTtBossInspire, this.ipeBuff);
    this.addE(EId.On_TTBossStartFgt, this.fgtReq);
    this.addE(EId.On_CTeamFgt, this.whileHere(this.cTeamFgt));
    this.addE(EId.On_S2CJoinTeam, this.whileHere(this.joinTm));
    // Another team has another bonus.
    this.addEach(
      [EId.On_S2CTeamInfo, EId.On_S2CLeaveTeamOut],
      this.whileHere(() => TTBossN.I.TTActInfo()),
    );
    this.addE(
      EId.On_MoveToNPCEnd_MstLost,
      this.whileHere(() => this.autoFgtFlag && this.attack()),
    );
    this.addEach([EId.On_FIGHT_STAR, EId.On_ResolutionChange], this.addRkBtn);
    E.I.hear(ProtoId.S2CTtBossFightBoss_ID, (reply) => this.repFgtBos(reply), this);
    RedDot.Add(RId.TeamUnit_Red, this.teamUpBtn, v2(23, 30));
  }

  override start(): void {
    this.rkInst.init(SRKItemType.Monster_HP_Owner_State, '首领列表', TAP_TIP, Fold.Open, 0);
    this.rkInst.setDir(AT_RIGHT_EDGE);
    this.BosBlgInst.setTitle(TITLES);
    this.BosBlgInst.rwdPreTipActive = false;
  }

  override onDestroy(): void {
    if (isValid(this.rkBtn)) this.rkBtn.destroy();
  }

  override uptPerS(): void {
    super.uptPerS();
    // The result still lies over the controls.
    if (TTBOvr.I) this.controls.atFgt.rest();
  }

  initUI(): void {
    const model = TTBossM.I;
    const { inviteTmId, joinType } = model;
    const hasTeam = this.checkTm(BossFn.skyTower);
    model.dropInvitation();
    this.setAutoFgt(!hasTeam && !inviteTmId);
    if (inviteTmId) CTeamN.I.c_JoinTm(inviteTmId, joinType);
    else if (hasTeam) this.showTeam();
    else this.goForBoss();
    this.uptUI();
  }

  uptUI(): void {
    const model = TTBossM.I;
    if (model.fgtEndRepData && this.node.activeInHierarchy) {
      TTBOvr.Show(model.fgtEndRepData);
      model.fgtEndRepData = null;
    }
    this.BosBlgInst.setTimeOut(`${SKY_STAGES[model.currStageId]?.name ?? ''}倒计时`, model.stageEndT);
    this.uptBlg();
    this.uptMstList();
    this.ipeBuff();
    this.addMstLockHp();
  }

  killMstTip(): void {
    const [first] = bossesNow();
    const options = { instanceType: SKY_MAP, titles: TITLES, showsTip: false };
    if (first) Views.HRdPre.Show(['', ...TTBossM.I.prizesOf(first)], options);
  }

  showRk(): void {
    Views.TTBosR.Show(TTBossM.I.currStageId, this.target()?.cfg.BossId);
  }

  showRules(): void {
    Views.Resume.ShowId(SKY_STAGES[TTBossM.I.currStageId]?.rules ?? SKY_RULES);
  }

  showTeam(): void {
    this.openTm(BossFn.skyTower, TEAM_KEY, TEAM_KEY);
  }

  showLineUp(): void {
    Link.I.To(LINE_UP_FN);
  }

  teamInsp(): void {
    const { InspireCost, InspireStep, InspireMost } = Config.I.Cfg_TTBoss_Config;
    const { id, num } = String2Item(InspireCost);
    const question = `是否花费${num}${Config.I.GetCfgItemName(id)}鼓舞全队，使攻击提升${InspireStep}%？`;
    if (InspireMost && TTBossM.I.buff >= InspireMost) MsgToast.Show('鼓舞已达上限');
    else MsgBox.Ask(question, () => TTBossN.I.inspire());
  }

  protected override attack(): void {
    if (CTeamM.I.isCaptain1(BossFn.skyTower) !== 0) this.goForBoss();
  }

  protected override clkExit(): void {
    const leave = () => {
      TTBossN.I.LevaveAct();
      this.reset();
    };
    confirmLeaving('是否确认离开当前场景？', leave, { btnType: MsgBoxBtnType.Cancel_Confirm });
  }

  protected uptBlg(): void {
    const { currStageId } = TTBossM.I;
    if (currStageId > SkyStage.damage) this.fgtBId(bossesNow()[0]);
    const boss = this.target();
    const { OwnerLeader: leader, OwnerDamage = 0, MyDamage = 0 } = boss?.info?.BossOwner ?? {};
    const [owned, kill] = TTBossM.I.prizesOf(boss);
    const measure = SKY_STAGES[currStageId]?.measure;
    this.uptBlgBos(this.infoOf(this.livingUnit(), leader && { ...leader, AreaId: leader.ShowAreaId }));
    this.BosBlgInst.teamHurt(leader?.World ?? '', leader?.Nick ?? '', OwnerDamage, MyDamage, Boolean(leader), measure);
    this.BosBlgInst.sRwd('', owned, kill);
    this.BosBlgInst.btn_rwd.active = Boolean(owned || kill);
  }

  protected clkRKIt({ MonsterId, State }: SRKItemData): void {
    if (State) MsgToast.Show('首领已被击败');
    else if (MonsterId && !this.waitsForLeader(BossFn.skyTower)) this.walkFgt(0, false, MonsterId);
  }

  private target(): SkyBoss | undefined {
    const model = TTBossM.I;
    const monsterId = this.livingUnit()?.roleModel.userTemplateID ?? 0;
    return model.getMst(model.currStageId, model.mstIdToBossId(model.currStageId, monsterId));
  }

  private fgtBId(boss: SkyBoss | undefined): void {
    this.fgtBossId = (boss && monsterOnMap(boss.cfg.MonsterId)?.roleModel.userID) ?? 0;
  }

  /** The own team's bosses first, then those that are nearest to falling. */
  private uptMstList(): void {
    this.rkInst.node.active = TTBossM.I.currStageId === SkyStage.damage;
    if (!this.rkInst.node.active) return;
    const entries = bossesNow().map(entryOf);
    const share = ({ Hp = 0, MaxHp = 0 }: SRKItemData) => (MaxHp ? Hp / MaxHp : 0);
    const others = entries.filter(({ Owner }) => !Owner).sort((a, b) => share(a) - share(b));
    this.rkInst.uptDt([...entries.filter(({ Owner }) => Owner), ...others]);
  }

  private ipeBuff(): void {
    this.ipeLab.string = `攻击+${TTBossM.I.buff}%`;
  }

  private addMstLockHp(): void {
    for (const { cfg, info } of bossesNow()) {
      const until = info?.BossLockBloodTime ?? 0;
      const unit = until > Now() && monsterOnMap(cfg.MonsterId);
      if (!unit || unit.getChildByName(SHIELD.name)) continue;
      const shield = new AiaCom(SHIELD.effect, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW);
      unit.marks.addMonsterShield(Object.assign(shield, { name: SHIELD.name }), until);
    }
  }

  private fgtReq(Type: UNIT_TYPE, Id: number): void {
    if (this.waitsForLeader(BossFn.skyTower) || Type !== UNIT_TYPE.Monster || !this.livingUnit(Id)) return;
    this.fgtBossId = Id;
    NetMgr.I.sendMessage(ProtoId.C2SStartFight_ID, { Type, Id });
  }

  /** Also for a fight that the team's leader has begun. */
  private repFgtBos({ Tag, BossId }: S2CTtBossFightBoss): void {
    if (Tag) tellRefusal(Tag);
    else this.fgtBId(TTBossM.I.getMst(TTBossM.I.currStageId, BossId));
  }

  private cTeamFgt(functionId: number): void {
    if (functionId === BossFn.skyTower) this.controls.atFgt.switchTo(true);
  }

  private joinTm({ FuncId }: { FuncId: number }): void {
    if (FuncId !== BossFn.skyTower) return;
    this.halt();
    if (!Views.CTMain.I) this.showTeam();
  }

  /** The bar is hidden in a fight; the ranking stays within reach. */
  private addRkBtn(): void {
    const battle = SceneBattle.instance?.node;
    if (battle && this.isHere && !isValid(this.rkBtn)) {
      this.rkBtn = instantiate(this.rankButton);
      battle.addChild(this.rkBtn, OVER_THE_FIGHT);
      UIMgr.I.clk(this.rkBtn, this.showRk, this);
    }
    if (!battle || !isValid(this.rkBtn)) return;
    const { x, y } = battle.toLocal(this.prevRwdBtn.toWorld({ x: 0, y: 0 }));
    this.rkBtn.active = this.isHere;
    this.rkBtn.setPosition(x, y);
  }
}
