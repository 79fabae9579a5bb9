/*
 * Supplies a bare root node and four captions joined by commas.
 */
import { view } from '#kit';
import { MarPan } from '#s/m/marry/v/home/MarPan';

export default view(MarPan, () => <node name="MarPan" />, { BtnStrs: '仙缘,缘戒,信物,房屋' });
