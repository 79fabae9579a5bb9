import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetDropItems } from '#types/proto';

/** The drop lists, which only the server knows. Each is fetched once. */
export class DropN extends NetBse {
  static get I(): DropN {
    return single(DropN);
  }

  private readonly lists = new Map<number, string>();

  override init(): void {
    this.hear(ProtoId.S2CGetDropItems_ID, this.onList);
  }

  /** Entries of item, mark and count. Empty until `On_S2CGetDropItems` has told of its arrival: draw again then. */
  listOf(DropId = 0): string {
    if (DropId > 0 && !this.lists.has(DropId)) {
      this.lists.set(DropId, '');
      this.send(ProtoId.C2SGetDropItems_ID, { DropId });
    }
    return this.lists.get(DropId) ?? '';
  }

  private onList(list: S2CGetDropItems): void {
    this.lists.set(list.DropId, list.Items);
    E.I.onE(EId.On_S2CGetDropItems, list);
  }
}
