import type { Node } from '#engine';
import { single } from '#m/uts/single';
import type { ActBtn } from '#s/m/activy/v/ActBtn';
import type { Activity } from '#types/proto';

/** What a feature brings for a kind of activity. */
export interface ActKind {
  /** Opens its window. Without it, an entrance opens the container that lists the activity. */
  open?(actId: number, extra: unknown, order: number): void;
  /** The layout of its tab page, whose view derives from `BaseActivity`. */
  page?: string;
  /** For a page of another base: runs before it enters the scene. */
  init?(page: Node, actId: number, host: object, extra: unknown): void;
  /** Its entrance, or that of its container, has appeared: ask for its state, or `showTip`. */
  entranceShown?(entrance: ActBtn, activity: Activity): void;
  /** By id, for one that is held back at first: raise `On_Act_RemoveBlackActId` again if it may show. */
  blackActEvent?(): void;
  /** The end that its entrance counts down to, where the feature knows better than the record. */
  endTime?(activity: Activity): number | undefined;
  /** A record of the kind has come, for the first time or again. */
  arrived?(activity: Activity): void;
}

/** The kinds that features have registered, from the `models` of their `feature.ts`. */
export class ActKinds {
  static get I(): ActKinds {
    return single(ActKinds);
  }

  readonly byKind: Partial<Record<number, ActKind>> = {};
  /** For one activity, before its kind; and for a tab that is no activity. */
  readonly byId: Partial<Record<number, ActKind>> = {};
  /** For such a tab whose id an activity has, too. */
  readonly tabs: Partial<Record<number, ActKind>> = {};

  add(kinds: number | number[], entry: ActKind): void {
    for (const kind of [kinds].flat()) this.byKind[kind] = { ...this.byKind[kind], ...entry };
  }

  of(actId: number, kind: number): ActKind {
    return { ...this.byKind[kind], ...this.byId[actId] };
  }
}
