import type { Feature } from '#s/reg/Feature';
import { SubMain } from '#s/reg/SubMain';

/** Called once, when the last game package has run. */
export default function enterPackage(features: readonly Feature[]): void {
  SubMain.I.features = features;
  SubMain.I.awaitStart();
}
