import type { Label, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { numbersOf } from '#m/uts/itemTexts';
import { ISItem } from './ISItem';
import { hasMore, scrollOn } from './scrollOn';

/** The skills that are recommended for a species. */
export class ItdSkl extends CmpBse {
  static Show(recommendationId: number): void {
    UIMgr.I.showPrefab('p/com/pet/ItdSkl', GmMgr.I.topUI, (node) => node.need('', ItdSkl).setdt(recommendationId));
  }

  lbType!: Label;
  SV!: List;
  BT_JT!: Node;

  private skilist: Row<'Cfg_Pet2Skill_D'>[] = [];

  setdt(recommendationId: number): void {
    const row = Config.I.Cfg_Pet2RecommenSkill_D[recommendationId];
    this.lbType.string = row ? `[${row.Name}]` : '';
    this.skilist = numbersOf(row?.Combination).flatMap((id) => Config.I.Cfg_Pet2Skill_D[id] ?? []);
    this.SV.numItems = this.skilist.length;
    this.BT_JT.active = hasMore(this.SV);
  }

  onRenderList(item: Node, index: number): void {
    item.need('', ISItem).setdt(this.skilist[index]);
  }

  OnNext(): void {
    scrollOn(this.SV, 8);
  }
}
