import type { Label, Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { RHead } from '#s/com/RHead';
import { FairyN } from '#s/m/fairy/FairyN';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { type Category, COMPARED_LINES, categories } from './categories';
import { EvlItm } from './EvlItm';

const REPLIES = [
  EId.On_Info_Line,
  EId.On_Info_Pet,
  EId.On_Info_PetA,
  EId.On_Ref_FBboy,
  EId.On_Ref_YanJia,
  EId.On_Ref_Alien,
  EId.On_Ref_Beast,
  EId.On_Ref_Ghost,
  EId.On_Ref_Sword,
  EId.On_Fairy_Merge,
] as const;

/** The role's fight values beside the viewed player's. Where the role is behind, a button leads to that feature. */
export class PEvlPn extends CmpBse {
  /** The role's, then the viewed player's. */
  heads: RHead[] = [];
  names: Label[] = [];
  list!: Node;

  private requests: (() => void)[] = [];
  private isStale = false;
  private due: [at: number, work: () => Category][] = [];

  override start(): void {
    const net = PInfoN.I;
    const { userId, userInfo } = PInfoM.I;
    for (const [at, { d }] of [RoleM.I, userInfo].entries()) {
      this.heads[at].HdOtherS(d.Show_Head, d.Show_HeadFrame);
      this.names[at].string = d.Nick;
    }
    this.addEach([...REPLIES, EId.On_Ref_Hero], this.redrawSoon);
    const features = [
      net.C2SOtherSwordSoulInfo,
      net.C2SOtherTPetA,
      net.C2SOtherKidsInfo,
      net.C2SOtherYanJiaInfo,
      net.C2SOtherHeroInfo,
      net.C2SOtherAlienInfo,
      net.C2SOtherBeastInfo,
      net.C2SOtherZorvanInfo,
    ];
    this.requests = [
      // The own merged fairy is told on demand only.
      () => FairyN.I.sendMergeInfo(),
      ...COMPARED_LINES.map((type) => () => net.fetchLine(userId, type)),
      ...features.map((ask) => () => ask.call(net, userId)),
    ];
  }

  /** Whoever comes back from a feature has perhaps caught up there. */
  override onEnable(): void {
    this.redrawSoon();
  }

  /** One request, and then one category, a frame: all at once would make the page stutter. */
  override update(dt: number): void {
    super.update(dt);
    this.requests.shift()?.();
    if (this.requests.length > 0) return;
    if (this.isStale) [this.due, this.isStale] = [[...categories().entries()], false];
    const [at, work] = this.due.shift() ?? [];
    if (at !== undefined && work) this.draw(at, work());
  }

  private redrawSoon(): void {
    this.isStale = true;
  }

  private draw(at: number, category: Category): void {
    const { title, tleVal, functionId = 0 } = category;
    this.list.active = true;
    if (at >= this.list.childrenCount) UtilsCC.I.ensureListableChildren(this.list, at + 1);
    const cell = this.list.children[at].need('', EvlItm);
    cell.node.name = title;
    cell.stData(category);
    cell.ifunId = functionId;
    cell.btnUp.active = tleVal.self < tleVal.oth && OpenLmtM.isOpen(functionId);
  }
}
