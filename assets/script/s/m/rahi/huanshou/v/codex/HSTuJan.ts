/*
 * Lists the codex entries as cards and shows the sum of their power. Loading the page requests the
 * player's records, while the cards and the sum read whatever HSM.I.codex holds at that time. An
 * entry without a record still gets its card and adds 0 to the sum.
 */
import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RAHI_RULES } from '../../../ids';
import { RahiPage } from '../../../v/RahiPage';
import { HSM } from '../../HSM';
import { HSN } from '../../HSN';
import { HSTJItem } from './HSTJItem';

/** The codex of the illusion beasts. */
export class HSTuJan extends RahiPage {
  list!: List;
  power!: ZhanLiNode;

  protected readonly follows = [
    EId.On_TuJianList,
    EId.On_PhotoBookStar,
    EId.On_HSPhotoBookActive,
    EId.On_Bag_Item_Change,
  ];
  /**
   * Taken once per page. The list's indexes are positions in this array, so numItems has to be its
   * length.
   */
  private readonly entries = HSM.I.gHSPhotoBook();

  override onLoad(): void {
    HSN.I.s_tuJian();
  }

  renderCard(card: Node, index: number): void {
    const entry = this.entries[index];
    card.name = `entry${entry.Id}`;
    card.need('', HSTJItem).init(entry, HSM.I.codex.get(entry.Id));
  }

  onHelp(): void {
    Views.Resume.ShowId(RAHI_RULES.codex);
  }

  protected draw(): void {
    const numFP = this.entries.reduce((sum, { Id }) => sum + (HSM.I.codex.get(Id)?.Fv ?? 0), 0);
    this.power.show(numFP);
    this.list.numItems = this.entries.length;
  }
}
