/*
 * Gives Dragon an empty node and three comma-separated captions.
 */
import { view } from '#kit';
import { Dragon } from '#s/m/dragon/v/Dragon';

export default view(Dragon, () => <node name="Dragon" />, { BtnStrs: '培养,升星,龙魂' });
