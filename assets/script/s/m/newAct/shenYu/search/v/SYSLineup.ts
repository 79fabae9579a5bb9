import { type Label, Layout, type Node, type ProgressBar } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { WinBig } from '#m/ui/WinBig';
import { ConvertNum } from '#m/uts/numbers';
import { jsonList } from '#m/uts/records';
import { UtilsCC } from '#m/uts/UtilsCC';
import { RichTextClick } from '#s/com/RichTextClick';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { GradeM } from '#s/m/grade/GradeM';
import { openBig } from '#s/uts/openBig';
import type { ExploreLineup, ExploreTaskMapInfo } from '#types/proto';
import { DomainFn } from '../../ids';
import { GridType, SearchPartnerType, SearchTaskType } from '../../SYConfig';
import { idsOf } from '../partnerIds';
import { ANYONE, type PartnerWish } from '../partnerWishes';
import { SYSearchConfig } from '../SYSearchConfig';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';
import { PlaceCell } from './PlaceCell';
import { SYSBossRank } from './SYSBossRank';

type CoOperation = Row<'Cfg_SYExploreBOSSXL'>;

const PERCENT = 1;
/** More of them than that stand closer. */
const WIDE = 3;
/** And more than that are smaller. */
const FULL_SIZE = 5;
const { Pet, Fairy, Warrior, FairyBoy, YanJa, Hero, YIShow } = SearchPartnerType;
const ANYBODY: readonly PartnerWish[] = [Pet, Fairy, Warrior, FairyBoy, YanJa, Hero, YIShow].map((kind) => [
  kind,
  ANYONE,
  1,
]);

/** The own partners who fight one boss of the exploration, and what their co-operation adds. */
export class SYSLineup extends WinBig {
  static Show(block: number): void {
    openBig('p/m/newAct/shenYu/search/SYSLineup', block);
  }

  bossName!: Label;
  figure!: Node;
  health!: ProgressBar;
  healthText!: Label;
  /** With the children "lv" and "name". */
  now!: Node;
  next!: Node;
  arrow!: Node;
  /** The co-operation can rise no more. */
  top!: Node;
  conditions!: Node;
  places!: Node;
  power!: ZhanLiNode;
  damage!: Label;

  private index = 0;
  private task_map_info: ExploreTaskMapInfo | undefined;
  private battle_task_info: ExploreLineup | null = null;
  private wishes: readonly PartnerWish[] = [];
  private need_cfg_conds: PartnerWish[] = [];
  private empty_pos = 0;
  private is_auto_join = false;
  /** The place for which somebody is being chosen; 0 for none. */
  private pos = 0;

  override init([block]: [block: number]): void {
    this.addE(EId.On_SYSearch_UpdateTaskInfo, this.onUpdateTaskInfo);
    this.addE(EId.On_PartnerChoose_Select, this.onPartnerChooseSelect);
    this.addE(EId.On_SYSearch_UpdateProgress, (changed) => changed === this.index && this.showBoss());
    const hasGone = (type: GridType | 0, place: number) => type === GridType.SearchBoss && place === this.index;
    this.addE(EId.On_SYMap_DelBuild, (type, place) => hasGone(type, place) && this.colse());
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SYMap_ChangeSYStage, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    this.open(block);
  }

  override changeTab(_tab?: number, [block]: [block?: number] = []): void {
    if (block) this.open(block);
  }

  private open(block: number): void {
    this.index = block;
    this.battle_task_info = null;
    this.is_auto_join = false;
    this.pos = 0;
    this.showBoss();
    const { figure } = this;
    figure.clearChildren();
    figure.addChild(new AiaCom(SYSearchM.I.getBossBuildAnimId(block), ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW));
    const known = SYSearchM.I.getBattleTaskInfo(block);
    if (known) this.onUpdateTaskInfo(known);
    SYSearchN.I.c_C2JSZExploreTaskInfo(SearchTaskType.Boss, block);
  }

  private showBoss(): void {
    this.task_map_info = SYSearchM.I.getTaskMapInfoByBlock(SearchTaskType.Boss, this.index);
    const row = Config.I.Cfg_SYExploreBOSS[this.task_map_info?.ModelId ?? 0];
    const left = Math.max(0, this.task_map_info?.Progress ?? 0);
    const whole = row?.BossHP ?? 0;
    this.bossName.string = row?.BossName ?? '';
    this.health.progress = whole ? left / whole : 0;
    this.healthText.string = `${ConvertNum(left)}/${ConvertNum(whole)}`;
  }

  // The line-up

  onUpdateTaskInfo(lineup: ExploreLineup | null): void {
    if (lineup?.Block !== this.index) return;
    this.battle_task_info = lineup;
    const rows = Config.I.Cfg_SYExploreBOSSXL[this.task_map_info?.ModelId ?? 0] ?? {};
    const level = lineup.CooperationLv;
    const next = rows[level + 1];
    this.wishes = jsonList((next ?? rows[level])?.XLCondition ?? '');
    this.need_cfg_conds = this.wishes.filter(([, , count], at) => this.placedFor(at) < count);
    for (const [at, cell] of cellsOf(this.conditions, this.wishes.length).entries()) {
      cell.showWish(this.wishes[at], this.placedFor(at));
    }
    this.showPlaces();
    this.updateLevel(this.now, level, rows[level]);
    if (next) this.updateLevel(this.next, level + 1, next);
    this.next.active = this.arrow.active = Boolean(next);
    this.top.active = !next;
    this.power.updateFP(lineup.Power);
    const config = SYSearchConfig.I;
    const hit = lineup.fightEnlistInfo.length ? config.getFightBossOneDmg(lineup.Power) : 0;
    this.damage.string = `每${config.getFightBossCD()}秒造成${hit}点伤害`;
    if (this.empty_pos === 0) this.is_auto_join = false;
    else if (this.is_auto_join) this.on_auto_clicked();
  }

  private placedFor = (condition: number) => this.battle_task_info?.CooperationProgress[condition] ?? 0;
  private partnerAt = (place: number) => this.battle_task_info?.fightEnlistInfo.find(({ Pos }) => Pos === place);

  private showPlaces(): void {
    const count = SYSearchConfig.I.getPartnerLimitCount();
    this.empty_pos = count;
    for (const [at, cell] of cellsOf(this.places, count).entries()) this.updateMyRenderItem(cell, at);
  }

  private updateMyRenderItem(cell: PlaceCell, at: number): void {
    const partner = this.partnerAt(at + 1);
    if (partner) this.empty_pos--;
    cell.showPlace(partner);
    cell.onPick = () => {
      this.pos = at + 1;
      SYSearchM.I.showPartnerChoose(
        undefined,
        SYSearchM.I.getAlreadyInBattleIdsByTaskType(this.index),
        this.need_cfg_conds,
      );
    };
    cell.onEmpty = () => this.takeDown(at + 1);
  }

  private updateLevel(side: Node, level: number, row: CoOperation | undefined): void {
    const text = side.getChildByName('lv')?.$Label;
    if (text) text.string = `协力等级 ${level}`;
    side.need('name', RichTextClick).string(this.bonusText(row));
  }

  private bonusText(row: CoOperation | undefined): string {
    if (!row) return '【当前无协力效果加成】';
    const bonus = row.XLEffValueType === PERCENT ? `${row.XLEffValue}%` : ConvertNum(row.XLEffValue);
    const names = row.XLEffMateType && this.getEffectPartnerNames(row.XLEffMateType);
    return names
      ? `<color=#12A710>阵营出战</c>${names}\n  <color=#12A710>总战力+${bonus}</c>`
      : `<color=#12A710>阵营出战伙伴\n  总战力+${bonus}</c>`;
  }

  /** A kind of which some are meant leads to the list of these. */
  getEffectPartnerNames(text: string): string {
    return jsonList<[kind: SearchPartnerType, ...ids: number[]]>(text)
      .map(([kind, ...ids]) => {
        const type = SYSearchM.I.partnerTypeToFuncType(kind);
        const name = GradeM.I.getPartnerName(type);
        if (!ids.length) return `[${name}]`;
        const names = ids.map((id) => `${GradeM.I.getPartnerName(type, id)}\n`).join('');
        return `<u><color=#f253dc click='|${DomainFn.search},999,0,0,${name}_${names}|'>[${name}]</c></u>`;
      })
      .join('');
  }

  // Places

  onPartnerChooseSelect(
    _wishes: readonly PartnerWish[],
    funcType?: number,
    PartnerId = 0,
    Power = 0,
    PetId = '',
  ): void {
    const { pos } = this;
    this.pos = 0;
    if (!pos) return;
    if (!funcType) this.takeDown(pos);
    else this.enlist(pos, { PartnerType: SYSearchM.I.funcTypeToPartnerType(funcType), PartnerId, PetId, Power });
  }

  private enlist(
    Pos: number,
    partner: { PartnerType: number; PartnerId: number; PetId: string; Power: number },
  ): boolean {
    const request = { Block: this.index, TaskType: SearchTaskType.Boss, Pos, UnEnlist: 0, ...partner };
    return SYSearchN.I.c_C2SSZExploreTaskEnlist(request, () => {
      this.is_auto_join = false;
    });
  }

  private takeDown(Pos: number): void {
    this.is_auto_join = false;
    if (!this.partnerAt(Pos)) return;
    SYSearchN.I.c_C2SSZExploreTaskEnlist({ Block: this.index, TaskType: SearchTaskType.Boss, Pos, UnEnlist: 1 });
  }

  on_auto_clicked(): void {
    this.is_auto_join = true;
    if (this.autoEnlist(this.need_cfg_conds) || this.autoEnlist(ANYBODY)) return;
    MsgToast.Show('没有可上阵的伙伴');
    this.is_auto_join = false;
  }

  /** Fills the first free place, if somebody fits. */
  private autoEnlist(wishes: readonly PartnerWish[]): boolean {
    const places = Array.from({ length: SYSearchConfig.I.getPartnerLimitCount() }, (_, at) => at + 1);
    const free = this.battle_task_info ? places.filter((place) => !this.partnerAt(place)) : [];
    if (free.length) return wishes.some(([kind, id]) => this.findPartner(free[0], kind, id));
    MsgToast.Show('没有空余的位置');
    this.is_auto_join = false;
    return true;
  }

  private findPartner(place: number, kind: SearchPartnerType, id: number): boolean {
    const placed = SYSearchM.I.getAlreadyInBattleIdsByTaskType(this.index)[kind] ?? [];
    const own = GradeM.I.getPartnersByType(SYSearchM.I.partnerTypeToFuncType(kind), false);
    const candidates = GradeM.I.partnerSortByFightValue(own, placed, true).map(idsOf);
    const found = candidates.find(({ PartnerId }) => id === ANYONE || PartnerId === id);
    if (found) this.enlist(place, { PartnerType: kind, ...found, Power: 0 });
    return Boolean(found);
  }

  // Buttons

  on_rank_clicked(): void {
    SYSBossRank.Show(this.index);
  }
}

/** As many as are wanted, in a line that fits the page. */
function cellsOf(line: Node, count: number): PlaceCell[] {
  UtilsCC.I.ensureListableChildren(line, count);
  const layout = line.getComponent(Layout);
  if (layout) layout.spacingX = count > WIDE ? 6 : 30;
  line.scale = Math.min(1, FULL_SIZE / count);
  return line.children.slice(0, count).map((cell) => cell.need('', PlaceCell));
}
