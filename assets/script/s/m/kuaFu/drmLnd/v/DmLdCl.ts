import { type Label, type Node, type Sprite, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { TeamTab } from '#s/m/com/createTeam/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { fullName } from '#s/m/sect/texts';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { IllusionCheckPoint } from '#types/proto';
import { DrmLndM, leaderOf } from '../DrmLndM';
import { DrmLndN } from '../DrmLndN';
import { ART, CheckPointState, type Place, placeOf, typeBadge } from '../ids';
import { DLChRd } from './DLChRd';
import { DmLCIt, isWorthFighting } from './DmLCIt';

const LINE_UP = 36;
const EXACT_BELOW = 1e8;
const PREFERRED = [CheckPointState.open, CheckPointState.cleared, CheckPointState.finished];

function backdropOf(type: number): string {
  if (type === 2) return 'bg_xthj_zhangjie';
  return type >= 21 && type <= 23 ? 'bg_cwhj_huanshouhj' : 'bg_txhj_zhangjie';
}

/** One chapter: its checkpoints, and the boss, reward and first team of the selected one. */
export class DmLdCl extends CmpBse {
  gKList!: List;
  stage!: Node;
  bgSp!: Sprite;
  aniBox!: Node;
  bossLab!: Label;
  headNd!: RHead;
  noHeadNd!: Node;
  leaderSp!: Node;
  uNameLab!: Label;
  titLab!: Label;
  prizeBox!: Node;
  fvLab!: Label;
  helpLab!: Label;
  fgtBtn!: Node;
  oneKeyBtn!: Node;
  prizeBtn!: Node;
  teamBtn!: Node;

  private place: Place = [0, 0, 0];
  private listDt: IllusionCheckPoint[] = [];
  private GKData?: IllusionCheckPoint;
  private GKSelectedIndex = 0;

  private get HJType(): number {
    return this.place[0];
  }

  init(): void {
    this.fill();
    this.node.parent?.on('size-changed', this.fill, this);
    RedDot.Add(RId.TeamUnit_Red, this.teamBtn, v2(23, 30));
    this.addE(EId.On_HJ_UptChapterData, this.uptData);
    this.addE(EId.On_HJ_UptGK, (record, index) => index !== this.GKSelectedIndex && this.uptDt(record, index));
    this.addE(
      EId.On_HJ_SweepFgt,
      ({ IllusionType }) => IllusionType === this.HJType && this.refresh(IllusionType, this.place[1], 0),
    );
  }

  refresh(...place: Place): void {
    this.place = place;
    RedDot.Add(typeBadge.sweep(this.HJType), this.oneKeyBtn);
    RedDot.Add(typeBadge.prize(this.HJType), this.prizeBtn, v2(26, 40));
    DrmLndN.I.c_GKData(this.HJType, place[1]);
  }

  renderCell(item: Node, index: number): void {
    item.need('', DmLCIt).uptDt(this.listDt[index], index === this.GKSelectedIndex, index);
  }

  showPrizes(): void {
    DLChRd.Show(this.HJType);
  }

  lineUp(): void {
    Link.I.To(LINE_UP);
  }

  sweep(): void {
    DrmLndN.I.c_SweepFight(this.HJType);
  }

  showFirstTeam(): void {
    if (this.GKData?.FirstTeam) Views.DLTeam.Show(this.GKData);
  }

  fight(): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      CTeamM.I.checkInTeam(DrmLndM.I.funId, (may) => may && this.isValid && this.showTeam(TeamTab.list));
    });
  }

  /** Takes the height that a tall screen gives the page. */
  private fill(): void {
    const by = (this.node.parent?.height ?? 0) - this.node.height;
    for (const node of [this.node, this.stage]) node.height += by;
  }

  private showTeam(tab: TeamTab): void {
    if (!this.place[2]) return;
    if (Views.DrLdDt.I) Views.DrLdDt.I.sltTab(tab);
    else Views.DrLdDt.Show(...this.place, tab);
  }

  private uptData(): void {
    const [type, chapterId, wanted] = this.place;
    const records = DrmLndM.I.getZJ_GK(type, chapterId);
    const inState = (state: number) => records.find((each) => each.CheckPointState === state);
    const remembered = records.find((each) => each.CheckPointId === wanted && PREFERRED.includes(each.CheckPointState));
    const selected = remembered ?? PREFERRED.map(inState).find(Boolean);
    this.listDt = records;
    this.GKSelectedIndex = selected ? records.indexOf(selected) : 0;
    this.gKList.numItems = records.length;
    this.gKList.scrollTo(this.GKSelectedIndex, 0);
    if (selected) this.uptDt(selected, this.GKSelectedIndex);
    if (DrmLndM.I.haveTm()) this.showTeam(TeamTab.own);
  }

  private uptDt(record: IllusionCheckPoint, index: number): void {
    const model = DrmLndM.I;
    this.GKData = record;
    this.GKSelectedIndex = index;
    this.place = placeOf(record);
    const row = model.getGKCfg(...this.place);
    const isCleared = record.CheckPointState > CheckPointState.open;
    const boss = Config.I.Cfg_Monster_Data[row?.BossId ?? 0];
    const needed = row?.MinFv ?? 0;
    setSprite(this.bgSp, ART + backdropOf(this.HJType), null, 'jpg');
    this.fvLab.string = needed < EXACT_BELOW ? String(needed) : ConvertNum(needed);
    this.helpLab.string = `${model.HpLeftTime[this.HJType] ?? 0}/${model.setting('HJ_HelpTimes')}`;
    this.titLab.string = isCleared ? '通关奖励' : '首通奖励';
    ViewBlock.ShowItems(this.prizeBox, (isCleared ? row?.SweepPrize : row?.FirstPassPrize) ?? '');
    this.bossLab.string = boss?.Name ?? '';
    if (boss) GradUI.getAvatar(this.aniBox, FuncType.Fairy, boss.AnimId);
    RedDot.add1(this.fgtBtn, null, isWorthFighting(record));

    const first = leaderOf(record.FirstTeam)?.User;
    this.headNd.node.active = this.leaderSp.active = Boolean(first);
    this.noHeadNd.active = !first;
    this.uNameLab.string = first ? fullName(first) : '虚位以待';
    if (first) this.headNd.HdOtherS(first.ShowHead, first.ShowHeadFrame);
    if (this.node.activeInHierarchy)
      Views.KuaFu.I?.uptTItle(model.getZJCfg(this.HJType, record.ChapterId)?.IsName ?? '');
    this.gKList.updateAll();
  }
}
