import { instantiate, Label, type Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { FunPos } from '#s/m/funOpn/FunPos';
import { RedDot } from '#s/m/redDot/RedDot';
import { type LobbyEntry, LobbyPlugs } from './LobbyPlugs';

/** Lays out the medallions that features have added to one of the lists of `LobbyPlugs`. */
export class EntryRow extends CmpBse {
  static override readonly settings: readonly string[] = ['list'];

  list: 'activityEntries' | 'sideEntries' = 'activityEntries';
  content!: Node;
  template!: Node;

  private readonly medallions = new Map<LobbyEntry, Node>();

  override start(): void {
    E.I.addE(EId.On_RoleAttr_Change, this.draw, this);
    E.I.addE(EId.On_Activity_Update, this.draw, this);
    this.draw();
  }

  private draw(): void {
    const entries = LobbyPlugs.I[this.list];
    for (const entry of entries) if (!this.medallions.has(entry)) this.medallions.set(entry, this.make(entry));
    for (const [entry, node] of this.medallions)
      node.active = entries.includes(entry) && OpenLmtM.canShow(entry.functionId);
  }

  private make({ name, text, icon, functionId, open, badge, slot }: LobbyEntry): Node {
    const node = instantiate(this.template);
    node.name = name;
    node.need('Label', Label).string = text;
    setSprite(node.need('icon', Sprite), icon);
    this.content.addChild(node);
    if (badge) RedDot.Add(badge, node, { x: 25, y: node.need('icon').y + 26 });
    if (slot) node.addComponent(FunPos).PosId = slot;
    UIMgr.I.clk(node, () => (open ? OpenLmtM.CalcLimit(functionId) && open() : Link.I.To(functionId)), this);
    return node;
  }
}
