import type { Label, Node, Sprite, Toggle } from '#engine';
import { v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { gtSVIP } from '#m/uts/gameTexts';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { CommonNet } from '#s/com/CommonNet';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { LockMark } from '#s/com/LockMark';
import { ChallengeBox, challengeTerms } from '#s/m/boss/v/com/ChallengeBox';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { RankN, RankType } from '#s/m/rank/RankN';
import { RedDot } from '#s/m/redDot/RedDot';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CAllRank, SimpleRank } from '#types/proto';
import { TeamM } from '../TeamM';
import { TeamN } from '../TeamN';
import { TEAM_TABS } from '../tabs';

const LINE_UP = 36;
const JADE = 1;
const NO_RANKING = '暂无排行信息';
const NOBODY = '虚位以待';
const NONE_LEFT = '已到达当前VIP购买上限';

const toast = (text: string) => MsgToast.ShowWithColor(text);

/** The page of the team instance: one of its four kinds at a time. */
export class TeamUI extends CmpBse {
  tabs: Toggle[] = [];
  background!: Sprite;
  title!: Label;
  times!: Label;
  record!: Label;
  prizes!: Node;
  buyGlow!: Node;
  firstName!: Label;
  firstRecord!: Label;
  matchBtn!: Node;
  matchDot!: Node;
  sweepBtn!: Node;
  sweepDot!: Node;

  private readonly box = new ChallengeBox();
  private lastIndex = 0;
  private firstRank: SimpleRank | undefined;

  get InstanceType(): number {
    return TEAM_TABS[this.lastIndex].kind;
  }

  private get row() {
    return Config.I.Cfg_Instance_Team_Cfg_Data[this.InstanceType];
  }

  override onLoad(): void {
    this.addE(EId.On_S2CTeamInstanceData, this.takeProgress);
    this.addE(EId.On_S2CTeamInstanceMatching, (matching) => Views.TMatch.Show(matching));
    this.addE(EId.On_TeamInstanceRank, this.takeFirst);
    this.addE(EId.On_RoleAttr_Change, this.showChances);
    for (const [index, { badge, opensWith }] of TEAM_TABS.entries()) {
      RedDot.Add(badge, this.tabs[index].node, v2(66, 18));
      LockMark.Add(opensWith, this.tabs[index].node);
    }
    this.lastIndex = Math.max(0, indexOf(CommonNet.I.lastFightType));
  }

  override onEnable(): void {
    this.follow();
  }

  /** To the kind that a jump wants. */
  follow(): void {
    const wanted = indexOf(TeamM.I.wantedKind);
    TeamM.I.wantedKind = 0;
    this.choose(wanted < 0 ? this.lastIndex : wanted);
  }

  onTab(toggle: Toggle): void {
    const index = this.tabs.indexOf(toggle);
    if (OpenLmtM.CalcLimit(TEAM_TABS[index].opensWith)) this.choose(index);
    else this.tabs[this.lastIndex].setSilently(true);
  }

  help(): void {
    Views.Resume.ShowId(TEAM_TABS[this.lastIndex].help);
  }

  lineUp(): void {
    Link.I.To(LINE_UP);
  }

  openRanking(): void {
    TeamM.I.rankType = this.InstanceType;
    if (this.firstRank) Views.Trank.Show();
    else toast(NO_RANKING);
  }

  openFirst(): void {
    if (this.firstRank) showPlayer(this.firstRank.Id);
    else toast(NO_RANKING);
  }

  match(): void {
    const kind = this.InstanceType;
    if (!isKeptByFight('战斗中,请稍后'))
      SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && TeamN.I.C2STeamInstanceMatching(kind));
  }

  sweep(): void {
    const refusal = this.sweepRefusal();
    if (refusal) toast(refusal);
    else TeamN.I.C2STeamInstanceSweep(this.InstanceType);
  }

  buy(): void {
    if (this.purchase().left < 1) toast(NONE_LEFT);
    else this.offer();
  }

  private choose(index: number): void {
    this.lastIndex = index;
    this.tabs[index].setSilently(true);
    this.firstRank = undefined;
    this.firstName.string = this.firstRecord.string = '';
    this.showKind();
  }

  private takeProgress(): void {
    this.showKind();
    if (this.box.isOpen) this.offer();
  }

  private showKind(): void {
    const { row, InstanceType } = this;
    if (!row) return;
    setSprite(this.background, `i/m/fuBen/team/${row.BG}`, null, 'jpg');
    this.title.string = TEAM_TABS[this.lastIndex].name;
    this.times.string = String(TeamM.I.timesLeft(InstanceType));
    this.record.string = TeamM.I.ownRecord(InstanceType);
    ViewBlock.ShowItems(this.prizes, row.ShowPrize);
    this.showChances();
    RankN.I.C2SAllRank(RankType.Attr, row.RankAttr, [], [1]);
  }

  /** What the role can do now, with its ingots and its VIP level. */
  private showChances(): void {
    const { id, num } = this.purchase();
    if (id && id !== JADE && num <= RoleM.I.d.Coin4) loopOn(this.buyGlow, 'e/com/ui_8060');
    else emptyHolder(this.buyGlow);
    const hasTimes = TeamM.I.timesLeft(this.InstanceType) > 0;
    this.times.node.color = gEnoughColor(hasTimes);
    this.matchDot.active = hasTimes;
    SetGrey(this.matchBtn, !hasTimes);
    const canSweep = !this.sweepRefusal();
    this.sweepDot.active = canSweep;
    SetGrey(this.sweepBtn, !canSweep);
  }

  private takeFirst({ Param, SimpleDataRank: [first] }: S2CAllRank): void {
    if (Param !== this.row?.RankAttr) return;
    this.firstRank = first;
    this.firstName.string = first ? WorldStrFormat(first.World) + first.Name : NOBODY;
    this.firstRecord.string = first ? TeamM.I.recordText(first.SortValue1, first.SortValue) : NOBODY;
  }

  private sweepRefusal(): string {
    const { SweepSVip = 0, SweepLevel = 0 } = this.row ?? {};
    const stage = TeamM.I.getTeamInstanceData(this.InstanceType)?.MaxStage ?? 0;
    if (gtSVIP(RoleM.I.d.VipLevel) < SweepSVip) return `未达到SVIP${SweepSVip}，无法进行快速扫荡`;
    if (stage < SweepLevel) return `未通关${SweepLevel}关，无法进行快速扫荡`;
    return TeamM.I.timesLeft(this.InstanceType) > 0 ? '' : '挑战次数不足';
  }

  private purchase(kind = this.InstanceType): { left: number; id: number; num: number } {
    const model = TeamM.I;
    const bought = model.getTeamInstanceData(kind)?.BuyTimes ?? 0;
    return { left: model.getVIPBuyTimes(kind, RoleM.I.d.VipLevel) - bought, ...model.getBuyNeed(kind, bought) };
  }

  private offer(): void {
    const kind = this.InstanceType;
    const { id, num, left } = this.purchase();
    const most = TeamM.I.getVIPBuyTimes(kind, RoleM.I.d.VipLevel);
    this.box.show(challengeTerms(num, Config.I.GetCfgItemName(id), left, most, 'VIP'), () => {
      if (this.purchase(kind).left > 0) TeamN.I.C2STeamInstanceBuyTimes(kind);
      else toast(NONE_LEFT);
    });
  }
}

const indexOf = (wanted: number) => TEAM_TABS.findIndex(({ kind }) => kind === wanted);
