/*
 * Mounts `FairyCxSkin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { FairyCxSkin } from '#s/m/partnerskin/v/FairyCxSkin';

export default view(FairyCxSkin, () => <node name="FairyCxSkin" />);
