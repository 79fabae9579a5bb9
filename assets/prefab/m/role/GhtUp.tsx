/*
 * Gives `GhtUp` an empty node and the captions for its two buttons.
 */
import { view } from '#kit';
import { GhtUp } from '#s/m/role/ghost/v/pages/GhtUp';

export default view(GhtUp, () => <node name="GhtUp" />, { BtnStrs: '升星,合成' });
