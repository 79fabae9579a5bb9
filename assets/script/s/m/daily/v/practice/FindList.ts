/*
 * Shows what can be bought back, for resources or for practice. The kind selects an entry of
 * FINDS, which supplies the request, the events and the way to listen for the list, so it must be
 * set before onLoad. upUI only asks for the list; the rows change when the answer reaches show.
 */
import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { gtVpNl } from '#m/uts/gameTexts';
import { FindKind } from '../../ids';
import { FindRow } from './FindRow';
import { FINDS, type Offer, offersOf, priceOfAll, type Remain } from './offers';
import { PraOFd } from './PraOFd';

/** What yesterday left of resources or of practice, to be bought back. */
export class FindList extends CmpBse {
  kind = FindKind.resources;
  ZH_des!: Label;
  scroll_list!: List;

  private offers: Offer[] = [];

  override onLoad(): void {
    const { onList, found, foundAll } = FINDS[this.kind];
    onList((list) => this.show(list), this);
    // A Tag other than 0 ends the handler, so the list is asked for again only after a result with
    // Tag 0.
    for (const id of [found, foundAll]) this.addE(id, ({ Tag }) => Tag || this.upUI());
    this.addE(RoleM.I.getAttrEId('VipLevel'), this.upUI);
    this.upUI();
  }

  upUI(): void {
    FINDS[this.kind].askList();
  }

  renderRow(item: Node, index: number): void {
    item.need('', FindRow).setD(this.offers[index]);
  }

  findAll(): void {
    if (this.offers.length > 0) PraOFd.Show(priceOfAll(this.offers), this.offers[0].coin, this.kind);
  }

  private show(list: Remain[]): void {
    this.offers = offersOf(list);
    this.scroll_list.numItems = this.offers.length;
    // The heading is taken from the first offer, so an empty list has to stop here.
    if (this.offers.length === 0) return;
    const { N, L } = gtVpNl(this.offers[0].halfFrom);
    this.ZH_des.string = `${N}${L}半价找回`;
  }
}
