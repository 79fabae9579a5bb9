import type { Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SectJob } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { Membe } from './Membe';
import type { SectLd } from './SectLd';
import type { SectMb } from './SectMb';

/** The members: a card for every post, and a row for everybody. */
export class SMembe extends CmpBse {
  master!: SectLd;
  cards: SectMb[] = [];
  list!: List;

  private members = SectM.I.members;

  override onLoad(): void {
    this.addE(EId.On_Sect_Members, this.draw);
    this.draw();
  }

  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    SectN.I.CMembers();
  }

  renderRow(item: Node, index: number): void {
    item.need('', Membe).setData(this.members[index], index);
  }

  private draw(): void {
    this.members = SectM.I.members;
    const holders = (job: number) => this.members.filter(({ Job }) => Job === job);
    const seats = rowsOf(Config.I.Cfg_SectJob_Data)
      .filter(({ Id }) => Id !== SectJob.master)
      .flatMap(({ Id, MaxNum }) => Array.from({ length: MaxNum }, (_, at) => ({ job: Id, member: holders(Id)[at] })));
    this.master.setSectData(holders(SectJob.master)[0]);
    for (const [slot, card] of this.cards.entries()) {
      if (seats[slot]) card.setSectData(seats[slot].member, slot + 1, seats[slot].job);
      else card.node.active = false;
    }
    this.list.numItems = this.members.length;
  }
}
