import { instantiate, Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId, type EventId } from '#m/net/EId';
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
  private readonly fetched = new Set<LobbyEntry>();

  override start(): void {
    this.addEach([EId.On_RoleAttr_Change, EId.On_Activity_Update], this.draw);
    this.draw();
  }

  private draw(): void {
    const entries = LobbyPlugs.I[this.list];
    for (const entry of entries) if (!this.medallions.has(entry)) this.add(entry);
    for (const [entry, node] of this.medallions) {
      const mayShow = !entry.functionId || OpenLmtM.canShow(entry.functionId);
      node.active = entries.includes(entry) && mayShow && entry.when?.() !== false;
      // A new role sees few of them, and downloads only those.
      if (!node.active || this.fetched.has(entry)) continue;
      this.fetched.add(entry);
      if (entry.view) UIMgr.I.createUi({ prefabName: entry.view, parent: node });
      else setSprite(node.need('icon', Sprite), entry.icon);
    }
  }

  private add(entry: LobbyEntry): void {
    this.medallions.set(entry, entry.view ? this.makeHolder(entry) : this.make(entry));
    for (const id of entry.on ?? []) this.addE(id as EventId<[]>, this.draw);
  }

  private makeHolder({ name }: LobbyEntry): Node {
    const holder = new Node(name);
    holder.setContentSize(this.template.width, this.template.height);
    this.content.addChild(holder);
    return holder;
  }

  private make({ name, text, functionId = 0, open, badge, slot }: LobbyEntry): Node {
    const node = instantiate(this.template);
    node.name = name;
    node.need('Label', Label).string = text;
    this.content.addChild(node);
    if (badge) RedDot.Add(badge, node, { x: 25, y: node.need('icon').y + 26 });
    if (slot) node.addComponent(FunPos).PosId = slot;
    UIMgr.I.clk(node, () => (open ? OpenLmtM.CalcLimit(functionId) && open() : Link.I.To(functionId)), this);
    return node;
  }
}
