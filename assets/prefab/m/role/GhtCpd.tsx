/*
 * Binds the shared composing page to `GhtCpd`, with the verb for composing.
 */
import { view } from '#kit';
import { GhtCpd } from '#s/m/role/ghost/v/pages/GhtCpd';
import { Composing } from './suitParts';

export default view(GhtCpd, (self) => (
  <Composing name="GhtCpd" tree={self.tree} parts={self.parts} triad={self.triad} verb="合成" />
));
