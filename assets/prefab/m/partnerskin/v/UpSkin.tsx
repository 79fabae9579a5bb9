/*
 * Mounts `UpSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { UpSkin } from '#s/m/partnerskin/v/UpSkin';

export default view(UpSkin, () => <node name="UpSkin" />);
