/*
 * Fills the shared `BuyPage` for `BuyTip`, labelling the price as per unit.
 */
import { view } from '#kit';
import { BuyTip } from '#s/com/v/BuyTip';
import { BUY_FRAME, BuyPage } from './buyQuestion';

export default view(BuyTip, (self) => <BuyPage self={self} price="单价" />, BUY_FRAME);
