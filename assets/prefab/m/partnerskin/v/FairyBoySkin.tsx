/*
 * Mounts `FairyBoySkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { FairyBoySkin } from '#s/m/partnerskin/v/FairyBoySkin';

export default view(FairyBoySkin, () => <node name="FairyBoySkin" />);
