import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { MedalPage } from '../ids';
import { MedalM, type MedalRecord } from '../MedalM';
import { MedalCell } from './MedalCell';

/** A claimed task stays in its place this long, so that the player sees its seal. */
const LINGER_MS = 1000;

/** The medal page: honours, star medals and the tasks that bring the honours. */
export class MedalUI extends CmpBse {
  /** By `MedalPage`. */
  tabs: Toggle[] = [];
  lists: List[] = [];
  power!: ZhanLiNode;
  tally!: Label;

  mark = MedalPage.honours;

  private records: MedalRecord[] = [];

  override onLoad(): void {
    RedDot.Add(RId.MEDAL_CANGET, this.tabs[MedalPage.tasks].node);
    this.addEach([EId.On_Role_Medal_Change, EId.On_Task_Change], this.onChange);
  }

  stData(page = MedalPage.honours): void {
    this.mark = page in MedalPage ? page : MedalPage.honours;
    this.tabs[this.mark].isChecked = true;
    this.uptSlt();
  }

  onTab({ node }: Toggle): void {
    if (Number(node.name) !== this.mark) this.stData(Number(node.name));
  }

  uptSlt(): void {
    this.list(this.current());
  }

  /** Shows the list of the current sub-page, or none. */
  toggHid(isHidden: boolean): void {
    for (const [page, list] of this.lists.entries()) {
      list.node.active = page === this.mark && !isHidden;
      list.numItems = list.node.active ? this.records.length : 0;
    }
  }

  renderCell(item: Node, index: number): void {
    item.getComponent(MedalCell)?.setDat(this.records[index]);
  }

  private current(): MedalRecord[] {
    return MedalM.I[(['honours', 'stars', 'tasks'] as const)[this.mark]];
  }

  private onChange(): void {
    const placeOf = ({ Id }: MedalRecord) => this.records.findIndex((shown) => shown.Id === Id);
    this.list(this.current().sort((a, b) => placeOf(a) - placeOf(b)));
    this.after(LINGER_MS, this.uptSlt);
  }

  private list(records: MedalRecord[]): void {
    const { total, ownedCount, honours, stars } = MedalM.I;
    this.records = records;
    this.toggHid(false);
    this.power.show(total.fightValue, () => Views.AttrDetail.Show([total], '勋章加成'));
    this.tally.string = `已获得 ${ownedCount}/${honours.length + stars.length}`;
  }
}
