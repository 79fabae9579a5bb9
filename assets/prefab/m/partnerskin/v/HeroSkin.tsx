/*
 * Mounts `HeroSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { HeroSkin } from '#s/m/partnerskin/v/HeroSkin';

export default view(HeroSkin, () => <node name="HeroSkin" />);
