/*
 * Mounts `WarriorSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { WarriorSkin } from '#s/m/partnerskin/v/WarriorSkin';

export default view(WarriorSkin, () => <node name="WarriorSkin" />);
