import type { Node, Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';
import { FairyM } from '../../FairyM';
import { FairyBadge, MergedPage } from '../../ids';

const PAGES = [
  { path: UI_PH.FayClx, badge: FairyBadge.Fairy_Merge },
  { path: 'p/m/fairy/FyCxEq', badge: FairyBadge.Fairy_Gear },
  { path: 'p/m/fairy/FyCxSt', badge: FairyBadge.Fairy_Strengthen },
  { path: 'p/m/fairy/FyCxIn', badge: FairyBadge.Fairy_Inlay },
];

/** The merged fairy's tab: four toggles over her own page and those of her equipment. */
export class FyClMn extends CmpBse {
  toggles: Toggle[] = [];
  holders: Node[] = [];

  currIndex: MergedPage = MergedPage.merge;

  private readonly ordered = new Set<MergedPage>();

  override onLoad(): void {
    for (const [at, { badge }] of PAGES.entries()) RedDot.Add(badge, this.toggles[at].node);
  }

  /** With 0 it stays where it is. */
  setTogIndex(wanted = 0): void {
    const isBarred = wanted > MergedPage.merge && !FairyM.I.merge.PetAMergeActive;
    if (isBarred) MsgToast.Show('激活合体天仙后解锁');
    else if (wanted in MergedPage) this.currIndex = wanted;
    const at = this.currIndex - 1;
    this.toggles[at].isChecked = true;
    for (const [index, holder] of this.holders.entries()) holder.active = index === at;
    if (this.ordered.has(this.currIndex)) return;
    this.ordered.add(this.currIndex);
    UIMgr.I.createUi({ prefabName: PAGES[at].path, parent: this.holders[at] });
  }

  onTog({ node }: Toggle): void {
    const page = Number(node.name) + 1;
    if (page !== this.currIndex) this.setTogIndex(page);
  }
}
