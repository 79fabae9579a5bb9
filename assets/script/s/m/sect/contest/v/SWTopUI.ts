import { Label, type Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import type { RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { levelText } from '#m/uts/packedNumbers';
import { setSprite } from '#m/uts/sprites';
import { showFigure } from '#s/m/role/showFigure';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { loopOn } from '#s/uts/loopingSheet';
import { ContestStage, DUEL_ROUNDS } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { roleName } from '../../texts';

function drawSide(side: Node, role: RoleM | null, look: RoleParts | null, hasWon: boolean | null): void {
  side.active = Boolean(role && look);
  if (!role || !look) return;
  showFigure(side.need('figure'), AiaMgr.I.getRoleNodeByConfig(look));
  side.need('name', Label).string = `${roleName(role.d)}(${levelText(role.d.Level)})`;
  side.need('result').active = hasWon !== null;
  setSprite(side.need('result', Sprite), hasWon ? 'i/m/sect/img_sheng' : 'i/m/sect/img_bai');
}

const afterHosting = (fight: () => void) =>
  SetM.I.stopAutoHelper((answer) => answer === HostingAnswer.Declined || fight());

/** The contest's stage: the master's statue, the beast, or the two who duel. */
export class SWTopUI extends CmpBse {
  single!: Node;
  avatar!: Node;
  badge!: Sprite;
  plate!: Node;
  leaderName!: Label;
  duel!: Node;
  masterSide!: Node;
  candidateSide!: Node;
  versus!: Node;
  score!: Label;
  b_TZBoss!: Node;
  b_TZLead!: Node;
  b_Worship!: Node;
  b_Tribute!: Node;

  private stage = ContestStage.waiting;
  /** In this duel. The answer draws again, also one without a candidate. */
  private hasAsked = false;

  private get isDuel(): boolean {
    return Boolean(SectM.I.SectInfo?.Leader) && this.stage === ContestStage.defence;
  }

  override onLoad(): void {
    const { On_Sect_TimeSam, On_ActivityKuaFuIconChange, On_SectInfo, On_Sect_StateChange, On_Sect_FReports } = EId;
    this.addEach(
      [On_Sect_TimeSam, On_ActivityKuaFuIconChange, On_SectInfo, On_Sect_StateChange, On_Sect_FReports],
      this.upUI,
    );
    const flags = [RoleM.I.getAttrEId('SectWorship'), RoleM.I.getAttrEId('SectTribute')];
    this.addEach([EId.On_Sect_WorSOrTrib, ...flags], this.showButtons);
    this.upUI();
  }

  override uptPerS(): void {
    if (this.stage !== SectM.I.contest.stage) this.upUI();
  }

  upUI(): void {
    const model = SectM.I;
    this.stage = model.contest.stage;
    const showsStatue = Boolean(model.SectInfo?.Leader) && this.stage === ContestStage.waiting;
    this.duel.active = this.isDuel && Boolean(model.contest.CandiInfo);
    this.single.active = !this.isDuel;
    this.plate.active = showsStatue;
    this.avatar.clearChildren();
    this.showButtons();
    setSprite(this.badge, showsStatue ? 'i/m/sect/img_zongzhu' : 'i/m/sect/img_shenshou');
    if (this.duel.active) this.showDuel();
    else if (showsStatue) this.showStatue();
    else if (!this.isDuel) this.showBeast();
    this.askCandidate();
  }

  fightBeast(): void {
    afterHosting(() => SectN.I.fightBeast());
  }

  fightRound(): void {
    afterHosting(() => SectN.I.fightRound());
  }

  worship(): void {
    SectN.I.worship();
  }

  takeTribute(): void {
    SectN.I.takeTribute();
  }

  private askCandidate(): void {
    const isMissed = this.isDuel && !SectM.I.contest.CandiInfo;
    if (isMissed && !this.hasAsked) SectN.I.CSCandi();
    this.hasAsked = this.isDuel;
  }

  private showButtons(): void {
    const { isMaster, contest } = SectM.I;
    const { mayPayRespects, mayDuel } = contest;
    this.b_TZBoss.active = this.stage !== ContestStage.waiting && !this.isDuel && !isMaster;
    this.b_TZLead.active = mayDuel;
    this.b_TZLead.need('Label', Label).string = isMaster ? '迎战' : '挑战宗主';
    this.b_Worship.active = mayPayRespects && !isMaster;
    this.b_Tribute.active = mayPayRespects && isMaster;
  }

  private showStatue(): void {
    const { LeaderInfo } = SectM.I;
    SectM.I.showLeader(false, this.avatar, 1);
    this.leaderName.string = LeaderInfo ? roleName(LeaderInfo.d) : '';
  }

  private showBeast(): void {
    const row = Config.I.Cfg_Monster_Data[Config.I.Cfg_SectBoss_Data[1]?.BossId ?? 0];
    if (!row) return;
    const beast = new AiaCom(row.AnimId, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK);
    beast.scale = 1.4;
    this.avatar.addChild(beast);
  }

  private showDuel(): void {
    const { LeaderInfo, StatueInfo, contest } = SectM.I;
    const { CandiInfo, CandiSkin, duelWinner, duel } = contest;
    drawSide(this.masterSide, LeaderInfo, StatueInfo, duelWinner && duelWinner === 'master');
    drawSide(this.candidateSide, CandiInfo, CandiSkin, duelWinner && duelWinner === 'candidate');
    loopOn(this.versus, 'e/sect/ui_6407');
    const held = duel.filter(({ Win }) => Win === 1).length;
    this.score.string = `${held} : ${duel.length - held}${duelWinner ? '' : `\n第${duel.length + 1}/${DUEL_ROUNDS}回合`}`;
  }
}
