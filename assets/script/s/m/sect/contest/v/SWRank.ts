import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { S2CSectFightRank, SectRankEntry } from '#types/proto';
import { ContestStage, PLACES } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { ClgRkI, RankKind } from './ClgRkI';

/** The members by their best damage to the beast. */
export class SWRank extends CmpBse {
  list!: List;
  own!: Label;
  condition!: Label;

  private entries: SectRankEntry[] = [];

  override onLoad(): void {
    this.addE(EId.On_Sect_FightRank, this.draw);
  }

  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    const model = SectM.I;
    this.condition.string = model.SectInfo?.Leader
      ? ''
      : `上榜条件：最高伤害达到${ConvertNum(model.contest.getLeadFightB())}`;
    SectN.I.CSLFRank();
  }

  renderRow(item: Node, index: number): void {
    const kind = SectM.I.contest.stage === ContestStage.defence ? RankKind.withPosts : RankKind.plain;
    item.need('', ClgRkI).setData(this.entries[index], index, index < this.entries.length, kind);
  }

  private draw({ Tag, SectBossFightArr, MyRank }: S2CSectFightRank): void {
    this.entries = Tag ? [] : SectBossFightArr;
    this.own.string = `我的排名：${this.entries.length ? MyRank || '未上榜' : '---'}`;
    this.list.numItems = this.entries.length || PLACES;
  }
}
