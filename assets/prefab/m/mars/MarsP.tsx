/*
 * Supplies a bare root node and five captions joined by commas.
 */
import { view } from '#kit';
import { MarsP } from '#s/m/mars/v/MarsP';

export default view(MarsP, () => <node name="MarsP" />, { BtnStrs: '战神,战骑,神阶,战宝,星变' });
