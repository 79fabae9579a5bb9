import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { SKILL_SOUL, SoulButtons, TipMode } from '../../ids';
import { DrgSCm } from './DrgSCm';

const PAIR_SCALE = 0.82;

function buttonsFor(ids: readonly string[], mode: TipMode): SoulButtons {
  if (mode === TipMode.plain || mode === TipMode.compare) return SoulButtons.none;
  if (ids.length === 2 && ids[0] === ids[1]) return SoulButtons.inlaid;
  if (mode === TipMode.details) return SoulButtons.levelUp;
  return mode === TipMode.inlaid || ids.length === 2 ? SoulButtons.change : SoulButtons.inlay;
}

/** The tip of one soul, or of two side by side. The last carries the buttons. */
export class DrgSkT extends CmpBse {
  /** `isFlagged`: the bag holds a better soul for its slot. */
  static Show(ids: readonly string[], mode = TipMode.choose, isFlagged = false): void {
    const souls = [...new Set(ids)].flatMap((id) => BagM.I.getItemDataById(id) ?? []);
    if (souls.length > 0) DrgSkT.ShowSouls(souls, buttonsFor(ids, mode), isFlagged);
  }

  /** Also for another player's souls, made with `wrapItem`. */
  static ShowSouls(souls: readonly HeldItem[], buttons = SoulButtons.none, isFlagged = false): void {
    UIMgr.I.showPrefab('p/m/dragon/DrgSkT', GmMgr.I.topUI, (node) =>
      node.need('', DrgSkT).init(souls, buttons, isFlagged),
    );
  }

  /** An experience soul has the information of an ordinary item. */
  static Inspect({ itemData, cfg_Item }: HeldItem, mode = TipMode.plain): void {
    if (cfg_Item.DetailType === SKILL_SOUL) DrgSkT.Show([itemData.Id], mode);
    else BagInf.Show(itemData);
  }

  skillPan!: Node;

  init(souls: readonly HeldItem[], buttons: SoulButtons, isFlagged: boolean): void {
    this.skillPan.scale = souls.length > 1 ? PAIR_SCALE : 1;
    showEach(this.skillPan, souls, (row, soul, at) => {
      const cell = row.need('', DrgSCm);
      cell.init(soul, at === souls.length - 1 ? buttons : SoulButtons.none, souls[at - 1], isFlagged);
      cell.onDone = () => this.colse();
    });
  }
}
