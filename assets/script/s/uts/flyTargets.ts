import type { Node } from '#engine';

type Finder = () => Node | null | undefined;

/** Where gains fly to, and from. The views that own these nodes set the finders; each is asked at the moment of use. */
export const flyTargets: {
  /** The visible mode of the top bar, which holds the three counters. */
  topBar?: Finder;
  bagButton?: Finder;
  expBar?: Finder;
  /** The tip that offers better equipment. */
  wearTip?: Finder;
} = {};
