import type { Label, Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { RHead } from '#s/com/RHead';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { COMPARED_LINES, categories } from './categories';
import { EvlItm } from './EvlItm';

const REPLIES = [
  ...[EId.On_Info_Line, EId.On_Info_Pet, EId.On_Info_PetA, EId.On_Ref_FBboy, EId.On_Ref_YanJia],
  ...[EId.On_Ref_Alien, EId.On_Ref_Beast, EId.On_Ref_Ghost, EId.On_Ref_Sword],
] as const;

/** The role's fight values beside the viewed player's. Where the role is behind, a button leads to that feature. */
export class PEvlPn extends CmpBse {
  /** The role's, then the viewed player's. */
  heads: RHead[] = [];
  names: Label[] = [];
  list!: Node;

  private isStale = false;

  override start(): void {
    const [net, { userId, userInfo }] = [PInfoN.I, PInfoM.I];
    for (const [at, { d }] of [RoleM.I, userInfo].entries()) {
      this.heads[at].HdOtherS(d.Show_Head, d.Show_HeadFrame);
      this.names[at].string = d.Nick;
    }
    for (const reply of REPLIES) E.I.addE(reply, () => this.redrawSoon(), this);
    E.I.addE(EId.On_Ref_Hero, () => this.redrawSoon(), this);
    for (const type of COMPARED_LINES) net.fetchLine(userId, type);
    net.C2SOtherTPetA(userId);
    net.C2SOtherKidsInfo(userId);
    net.C2SOtherYanJiaInfo(userId);
    net.C2SOtherHeroInfo(userId);
    net.C2SOtherAlienInfo(userId);
    net.C2SOtherBeastInfo(userId);
    net.C2SOtherZorvanInfo(userId);
    net.C2SOtherSwordSoulInfo(userId);
  }

  /** The replies come in a burst, and one drawing serves all of them. */
  private redrawSoon(): void {
    if (!this.isStale) this.after(0, () => this.draw());
    this.isStale = true;
  }

  private draw(): void {
    const all = categories();
    this.isStale = false;
    this.list.active = true;
    UtilsCC.I.ensureListableChildren(this.list, all.length);
    for (const [at, category] of all.entries()) {
      const { title, tleVal, functionId = 0 } = category;
      const cell = this.list.children[at].need('', EvlItm);
      cell.node.name = title;
      cell.stData(category);
      cell.ifunId = functionId;
      cell.btnUp.active = tleVal.self < tleVal.oth && OpenLmtM.isOpen(functionId);
    }
  }
}
