import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import type { Triad } from '#s/com/v/Triad';
import type { EquipData } from '#types/proto';
import { canRaiseAnyWorn, canRaiseWorn } from '../../chances';
import { GhostM, starOf } from '../../GhostM';
import { starRow } from '../../rows';
import type { GhtTop } from '../GhtTop';
import { showStarStep } from './starStep';

/** Raises the star of a piece that the companion wears. */
export class GhtSta extends CmpBse {
  equipsNode!: GhtTop;
  triad!: Triad;
  /** In the triad's place, for a piece at its last star. */
  full!: Node;

  private shownId = 0;

  override start(): void {
    this.addE(EId.On_ZV_EqpClk, this.eqpClick);
    this.equipsNode.open(canRaiseAnyWorn, () => this.equipsNode.itemClick(this.partToShow()));
  }

  eqpClick(slot: EquipData): void {
    const id = GhostM.I.currIdx + 1;
    const piece = GhostM.I.wornPiece(slot);
    const star = piece ? starOf(piece) : 0;
    this.full.active = piece !== null && !starRow(id, star + 1);
    this.triad.node.active = !this.full.active;
    this.triad.onEmpty = () => piece && showSources(slot.ItemId);
    this.triad.onLack = piece ? () => MsgToast.Show('合成材料不足') : undefined;
    if (!piece) this.triad.show({ target: null, name: '', rule: '', candidates: [] });
    else if (this.triad.node.active)
      showStarStep(this.triad, id, star + 1, slot.Pos, (name) => `消耗3件${star}星${name}可以进阶为${star + 1}星`);
  }

  /** The picked slot stays; another companion starts with one that can rise. */
  private partToShow(): number {
    const id = GhostM.I.currIdx + 1;
    const worn = GhostM.I.currZVNData().Equips.EquipData.filter(({ ItemId }) => ItemId);
    const picked = id === this.shownId ? worn.find(({ Pos }) => Pos === this.equipsNode.part) : undefined;
    this.shownId = id;
    return (picked ?? worn.find((slot) => canRaiseWorn(id, slot)) ?? worn.at(0))?.Pos ?? 1;
  }
}
