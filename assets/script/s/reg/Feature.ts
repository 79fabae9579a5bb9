import type { Routes } from '#s/com/LinkTo';
import type { Badge } from '#s/m/redDot/RedLgc';

/** The three views that make the main screen, in the order in which they are shown. */
export const MAIN_VIEWS = ['LobUI', 'Top1', 'Bottom1'] as const;

/**
 * What a feature adds to the game-side start: the default export of its folder's `feature.ts`, which the build finds.
 * A step that throws is logged and the others go on. Everything runs again
 * after a soft restart, on fresh singletons.
 *
 *     export default { models: () => [PetM.I], packets: () => [PetN.I] } satisfies Feature;
 */
export interface Feature {
  /** Touches the models that must listen from the start. Runs for all features before any `packets`. */
  models?(): unknown;
  /** The feature's nodes of the badge tree. Runs after all `models`. */
  badges?(): readonly Badge[];
  /** What a jump opens, by the `UI` number of the function's row. */
  routes?: Routes;
  /** Touches the network modules, whose handlers must stand before the login data arrives. */
  packets?(): unknown;
  /** Adds components to the root or its layers. */
  attach?(): void;
  /**
   * Shows a view of the main screen when the role's data is in. The login view then waits for that view's mark
   * (`LobUI`, `TopUI`, `BottomUI` of `DragonBallId`).
   */
  mainViews?: Partial<Record<(typeof MAIN_VIEWS)[number], () => void>>;
  /**
   * Adds the map scene to the map layer. The login view then waits for the first map: set `firstLoadMapComplete` of
   * `MapCfg`, and after that add the mark `MapLoaded`.
   */
  mapScene?(): void;
}
