/*
 * Gives the CrSBos component five sub-tabs, whose order follows the texts.
 */
import { view } from '#kit';
import { CrSBos } from '#s/m/boss/v/CrSBos';
import { SubTabPages } from './parts';

export default view(CrSBos, (self) => (
  <SubTabPages self={self} name="CrSBos" texts={['世界首领', '首领之家', '凶兽岛', 'Zorvan天界', '首领禁地']} />
));
