import type { SearchPartnerType } from '../SYConfig';

/** A pet by its own id, any other partner by that of its row. */
export type PartnerKey = number | string;
export type PlacedIds = Partial<Record<number, PartnerKey[]>>;

/** The own partners who have a place, by the place and their kind. */
export class PlacedPartners {
  private readonly places = new Map<number, { kind: SearchPartnerType; key: PartnerKey }[]>();

  clear(): void {
    this.places.clear();
  }

  add(place: number, kind: SearchPartnerType, key: PartnerKey): void {
    this.remove(place, kind, key);
    const here = this.places.get(place) ?? [];
    this.places.set(place, [...here, { kind, key }]);
  }

  remove(place: number, kind: SearchPartnerType, key: PartnerKey): void {
    const here = this.places.get(place);
    if (!here) return;
    this.places.set(
      place,
      here.filter((each) => each.kind !== kind || String(each.key) !== String(key)),
    );
  }

  /** Of all places together. */
  byKind(): PlacedIds {
    const ids: PlacedIds = {};
    for (const { kind, key } of [...this.places.values()].flat()) {
      ids[kind] ??= [];
      ids[kind].push(key);
    }
    return ids;
  }
}
