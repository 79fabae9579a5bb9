/*
 * Draws one entry of the beast list from BeastM. The page assigns a beast through setData and
 * marks the selection through uptSel, while On_Beast keeps the entry current in between.
 */
import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import { BeastM } from '../BeastM';

/** A beast in the page's list. */
export class BestLt extends CmpBse {
  nNormal!: Node;
  nSelect!: Node;
  iIcon!: Sprite;
  nWear!: Node;
  nLock!: Node;
  tName!: Label;
  starLbl!: Label;

  beastId = 0;

  override onLoad(): void {
    this.addE(EId.On_Beast, (changedId) => this.updateUI(changedId));
  }

  setData(beastId: number): void {
    this.beastId = beastId;
    this.updateUI();
  }

  /**
   * The worn mark is refreshed whichever beast changed. The rest is redrawn only for this entry's
   * own id, or for 0, which setData uses to draw everything.
   */
  updateUI(changedId = 0): void {
    const beast = BeastM.I.gInfo(this.beastId);
    if (!beast) return;
    this.nWear.active = beast.IsWear === 1;
    if (changedId && changedId !== beast.id) return;
    setSprite(this.iIcon, `i/m/role/beast/${beast.icon}`);
    setState(this.iIcon, !beast.IsUnlock);
    // One character per line makes the name run downwards.
    this.tName.string = [...beast.name].join('\n');
    this.nLock.active = !beast.IsUnlock;
    this.starLbl.string = String(beast.BeastStar);
    if (this.starLbl.node.parent) this.starLbl.node.parent.active = beast.IsUnlock > 0;
  }

  uptSel(selected: boolean): void {
    this.nSelect.active = selected;
    this.nNormal.active = !selected;
  }
}
