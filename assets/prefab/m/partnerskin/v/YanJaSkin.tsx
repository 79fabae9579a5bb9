/*
 * Mounts `YanJaSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { YanJaSkin } from '#s/m/partnerskin/v/YanJaSkin';

export default view(YanJaSkin, () => <node name="YanJaSkin" />);
