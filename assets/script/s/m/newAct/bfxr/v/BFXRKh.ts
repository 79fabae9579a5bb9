import { Label, type Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';

const RULES = 20_362;

/** The extra drops: a button for each play that brings them. */
export class BFXRKh extends BaseActivity {
  buttons!: List;
  desc!: Label;
  private drops: Row<'Cfg_ExtraDrop'>[] = [];

  override onLoad(): void {
    if (this.head) this.head.onRules = () => Views.Resume.ShowId(RULES);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.drops = ActComM.I.gActTDropItem(actId).arr_source;
    this.buttons.numItems = this.drops.length;
    this.desc.string = Config.I.Cfg_ActExtraDrop[actId]?.AddDesc ?? '';
  }

  renderDrop(item: Node, index: number): void {
    const { Id, AnimId, FuncId, Name } = this.drops[index];
    item.name = `drop${Id}`;
    setSprite(item.need('CF', Sprite), AnimId);
    item.need('name', Label).string = Name;
    setTap(item, () => Link.I.To(FuncId));
  }
}
