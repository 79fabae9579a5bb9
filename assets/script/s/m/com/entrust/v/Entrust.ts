import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { EntrustEntry } from '#types/proto';
import { EntrustN } from '../EntrustN';
import { EntrustKind } from '../ids';
import { EntrustIt } from './EntrustIt';

/** `deleCheck` tells the player why when it answers false. `target` is the fight, such as a boss. */
type Opening = [functionId: number, deleCheck: () => boolean, desc: string, leftTimes: number, target: number];

const TABS = [
  { title: '委托列表', empty: '暂无可委托玩家', kinds: [EntrustKind.given] },
  { title: '委托信息', empty: '暂无委托信息', kinds: [EntrustKind.taken, EntrustKind.takenToo] },
];

/** The commission window: whom the player can ask or has asked, and whose fights he has taken. It fetches its lists by itself. */
export class Entrust extends WinSm<WinFS1> {
  static Show(...opening: Opening): void {
    UIMgr.I.showWinFSmall1<Entrust>({ prefabName: 'p/m/com/entrust/Entrust', title: TABS[0].title }, ...opening);
  }

  ListV!: List;
  lbl_useDel!: Label;
  lbl_tip!: Label;
  nde_No!: Node;
  RDDele!: Node;
  /** The uses left; and in their place on the second tab, a hint. */
  nde_cnt!: Node;
  nde_delgI!: Node;

  private Type = 0;
  private entries: readonly EntrustEntry[] = [];
  private functionId = 0;
  private target = 0;
  private desc = '';
  private leftTimes = 0;
  private deleCheck = () => true;

  override onShow([functionId, deleCheck, desc, leftTimes, target]: Opening): void {
    this.target = target;
    this.init(functionId, deleCheck, desc);
    this.uptLeftTimes(leftTimes);
    const ask = () => EntrustN.I.c_list(functionId, target);
    this.addE(EId.On_EntrustUptInfo, ({ EntrustId, List }) => EntrustId === functionId && this.uptDataList(List));
    this.addE(
      EId.On_EntrustUptData,
      ({ EntrustId, Entry }) => EntrustId === functionId && Entry && this.uptData(Entry),
    );
    this.addEach([EId.On_EntrustReq, EId.On_WT_Cancel], ask);
    ask();
  }

  init(functionId: number, deleCheck: () => boolean, desc: string): void {
    this.functionId = functionId;
    this.deleCheck = deleCheck;
    this.desc = desc;
  }

  getDesc(): string {
    return this.desc;
  }

  getLeftTms(): number {
    return this.leftTimes;
  }

  uptLeftTimes(times: number): void {
    if (times >= 0) this.leftTimes = times;
    this.lbl_useDel.string = String(this.leftTimes);
  }

  uptDataList(entries: readonly EntrustEntry[]): void {
    this.entries = entries;
    this.uptUI();
  }

  uptData(changed: EntrustEntry): void {
    const isSame = (old: EntrustEntry) =>
      old.EntrustType === changed.EntrustType && old.user?.UserId === changed.user?.UserId;
    this.uptDataList(this.entries.map((old) => (isSame(old) ? changed : old)));
  }

  /** Asks that player, if the feature agrees. */
  commission(userId: number): void {
    if (this.deleCheck()) EntrustN.I.c_request(this.functionId, this.target, userId);
  }

  onTog(toggle: Toggle): void {
    this.Type = Number(toggle.node.name);
    this.uptUI();
  }

  onListVRender(item: Node, index: number): void {
    item.need('', EntrustIt).upUi(this.rowsOf(this.Type)[index], this.Type, this.functionId);
  }

  private rowsOf(tab: number): EntrustEntry[] {
    return this.entries.filter(({ EntrustType }) => TABS[tab].kinds.includes(EntrustType));
  }

  private uptUI(): void {
    const { length } = this.rowsOf(this.Type);
    this.setTit(TABS[this.Type].title);
    this.lbl_tip.string = TABS[this.Type].empty;
    this.ListV.numItems = length;
    this.nde_No.active = length === 0;
    this.RDDele.active = this.rowsOf(1).length > 0;
    this.nde_cnt.active = this.Type === 0;
    this.nde_delgI.active = this.Type === 1;
  }
}
