import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { PartnerEntry } from '#s/m/grade/partnerLists';
import type { CardRecord } from '#s/m/temPrt/v/cardFaces';
import type { ExploreTaskBaseInfo } from '#types/proto';
import { SearchPartnerType, SearchTaskType } from '../../SYConfig';
import type { PlacedIds } from '../PlacedPartners';
import { idsOf } from '../partnerIds';
import { ANYONE, type PartnerWish } from '../partnerWishes';
import { SYSearchM } from '../SYSearchM';
import type { ChoiceCard } from './ChoiceCard';

const { Pet, Fairy, Warrior, FairyBoy, YanJa, Hero, YIShow } = SearchPartnerType;
/** By the tabs after the first. */
const KINDS = [Pet, Fairy, Warrior, FairyBoy, YanJa, Hero, YIShow];
const SIZE = { kinds: { width: 650, height: 900 }, kind: { width: 650, height: 860 } };
const TIPS = {
  none: '还未选定参与封印的伙伴',
  rewarded: '该伙伴今日已获得参与封印奖励。每日10点重置领奖状态',
  fresh: '该伙伴今日未参与过封印，参与封印将获得封印奖励',
};

const keyOf = (entry: PartnerEntry) => `${entry.func_type}_${GradeM.I.getId(entry.partner)}`;

/** The choice of a partner, of any kind or of one, for a boss's line-up or a soul well. */
export class PartnerChoose extends WinMi {
  static Show(kind: SearchPartnerType | undefined, placed: PlacedIds, wishes: readonly PartnerWish[]): void {
    const size = kind ? SIZE.kind : SIZE.kinds;
    const prefabName = 'p/m/newAct/shenYu/search/PartnerChoose';
    UIMgr.I.showWindowFrameMiddle<PartnerChoose>(
      { prefabName, title: '选择伙伴', size, relY: 20 },
      kind,
      placed,
      wishes,
    );
  }

  toggleContent!: Node;
  titleLine!: Node;
  titleText!: Label;
  scrollviewList!: List;
  empty!: Node;
  tips!: Label;

  /** The kind that was asked for; without one, all can be seen. */
  private showPartnerType: SearchPartnerType | undefined;
  /** The tab that is open. */
  private shownKind: SearchPartnerType | undefined;
  private partners: PlacedIds = {};
  private arg: readonly PartnerWish[] = [];
  private curLists: PartnerEntry[] = [];
  private chosen = '';
  private readonly partnersByFunctype = new Map<FuncType, PartnerEntry[]>();
  private readonly asked = new Set<SearchPartnerType>();

  private get show_only_type(): boolean {
    return this.showPartnerType !== undefined;
  }

  override onShow(values: Parameters<typeof PartnerChoose.Show>): void {
    [this.showPartnerType, this.partners, this.arg] = values;
    this.toggleContent.active = !this.show_only_type;
    this.titleLine.active = this.show_only_type;
    this.tips.node.active = this.show_only_type;
    this.addE(EId.On_PartnerChoose_UpdateFightValue, this.refresh);
    this.addE(EId.On_SYSearch_UpdateMapInfo, this.onUpdateMapInfo);
    this.showPartners(this.showPartnerType);
  }

  private onUpdateMapInfo(kind: ExploreTaskBaseInfo): void {
    const task = this.show_only_type ? SearchTaskType.SoulWell : SearchTaskType.Boss;
    if (SYSearchM.I.isUpdateTaskCloseView(task, kind)) this.colse();
  }

  // The list

  onTab({ node }: Toggle): void {
    this.showPartners(KINDS[Number(node.name) - 1]);
  }

  private showPartners(kind: SearchPartnerType | undefined): void {
    this.shownKind = kind;
    this.chosen = '';
    this.titleText.string = kind ? GradeM.I.getPartnerName(SYSearchM.I.partnerTypeToFuncType(kind)) : '全部';
    this.refresh();
  }

  /** Fight values may come at any time: tab and choice stay. */
  private refresh(): void {
    this.curLists = (this.shownKind ? [this.shownKind] : KINDS).flatMap((kind) => this.getPartnerList(kind));
    if (!this.curLists.some((entry) => keyOf(entry) === this.chosen)) this.chosen = '';
    this.empty.active = this.curLists.length === 0;
    this.scrollviewList.numItems = this.curLists.length;
    this.showTip();
  }

  private getPartnerList(kind: SearchPartnerType): PartnerEntry[] {
    const type = SYSearchM.I.partnerTypeToFuncType(kind);
    let list = this.partnersByFunctype.get(type);
    if (!list) {
      list = GradeM.I.getPartnersByType(type, false);
      this.partnersByFunctype.set(type, list);
    }
    if (kind !== Pet) this.addPowers(kind, list);
    return GradeM.I.partnerSortByFightValue([...list], this.partners[kind] ?? [], !this.show_only_type);
  }

  /** Each kind's are asked for once. */
  private addPowers(kind: SearchPartnerType, list: PartnerEntry[]): void {
    const known = SYSearchM.I.getPartnersFight(kind);
    for (const entry of list) entry.fv = known[idsOf(entry).PartnerId] ?? 0;
    if (Object.keys(known).length || !list.length || this.asked.has(kind)) return;
    this.asked.add(kind);
    SYSearchM.I.getPartnersFight(
      kind,
      list.map((entry) => String(idsOf(entry).PartnerId)),
    );
  }

  onRenderList(row: Node, index: number): void {
    const entry = this.curLists[index];
    const card = row.getComponent('ChoiceCard') as ChoiceCard | null;
    if (!entry || !card) return;
    card.setFightValueActive(false);
    card.init(entry.partner as CardRecord, entry.func_type);
    card.setFightValue(entry.fv || entry.partner.Fv);
    card.selHandle(keyOf(entry) === this.chosen);
    card.wanted.active = this.isWanted(entry);
    card.onPick = () => this.choose(entry);
  }

  private isWanted(entry: PartnerEntry): boolean {
    const kind = SYSearchM.I.funcTypeToPartnerType(entry.func_type);
    const { PartnerId } = idsOf(entry);
    return this.arg.some(([wanted, id]) => wanted === kind && (id === ANYONE || id === PartnerId));
  }

  private choose(entry: PartnerEntry): void {
    this.chosen = keyOf(entry);
    this.scrollviewList.updateAll();
    this.showTip();
  }

  private get chosenEntry(): PartnerEntry | undefined {
    return this.curLists.find((entry) => keyOf(entry) === this.chosen);
  }

  private showTip(): void {
    const entry = this.chosenEntry;
    const placed = this.partners[this.showPartnerType ?? Pet] ?? [];
    const isRewarded = entry && placed.map(String).includes(String(GradeM.I.getId(entry.partner)));
    this.tips.string = entry ? (isRewarded ? TIPS.rewarded : TIPS.fresh) : this.curLists.length ? TIPS.none : '';
  }

  /** With nobody chosen, the place is emptied. */
  on_btn_clicked(): void {
    const entry = this.chosenEntry;
    const ids = entry && idsOf(entry);
    this.colse();
    if (!entry || !ids) E.I.onE(EId.On_PartnerChoose_Select, this.arg);
    else if (ids.PartnerId) {
      E.I.onE(EId.On_PartnerChoose_Select, this.arg, entry.func_type, ids.PartnerId, entry.fv, ids.PetId);
    }
  }
}
