/*
 * Mounts `DrgnSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { DrgnSkin } from '#s/m/partnerskin/v/DrgnSkin';

export default view(DrgnSkin, () => <node name="DrgnSkin" />);
