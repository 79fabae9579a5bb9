import type { Label, Node, Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SearchTaskType } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { SYSearchM } from '../SYSearchM';
import { TargetRow } from './TargetRow';

/** The sites of one kind, with the way to each. */
export class SYTaskTargets extends CmpBse<{ kind: SearchTaskType; at: Vec2 }> {
  panel!: Node;
  list!: List;
  title!: Label;

  ShowType: SearchTaskType = SearchTaskType.Boss;

  override start(): void {
    if (this.createData) {
      this.ShowType = this.createData.kind;
      this.panel.position = this.node.toLocal(this.createData.at);
    }
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SYMap_ChangeSYStage, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    this.addEach([EId.On_SYSearch_UpdateProgress, EId.On_SYSearch_UpdateMapInfo], this.draw);
    this.title.string = this.ShowType === SearchTaskType.Boss ? '讨伐目标' : '封印目标';
    this.draw();
  }

  private draw(): void {
    this.list.numItems = SYSearchM.I.sitesOf(this.ShowType).length;
  }

  renderTarget(row: Node, index: number): void {
    const model = SYSearchM.I;
    const site = model.sitesOf(this.ShowType)[index];
    if (!site) return;
    const { x, y } = SyMapM.I.getTlByIndex(site.Block);
    const isBoss = this.ShowType === SearchTaskType.Boss;
    const whole = isBoss ? (Config.I.Cfg_SYExploreBOSS[site.ModelId]?.BossHP ?? 0) : model.getSoulWellNum(site);
    row.need('', TargetRow).show({
      name: `${model.getCfgName(this.ShowType, site.ModelId)}(${x}.${y})`,
      share: whole ? Math.max(0, site.Progress) / whole : 0,
      isOver: isBoss ? site.Progress <= 0 : site.Progress >= whole,
      over: isBoss ? '已击败' : '已封印',
      go: () => E.I.onE(EId.On_SYMap_MoveToGridPos, site.Block),
    });
  }
}
