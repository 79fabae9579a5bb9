/*
 * Fills the shared `BuyPage` for `BuyTip1`, labelling the price as a total.
 */
import { view } from '#kit';
import { BuyTip1 } from '#s/com/v/BuyTip1';
import { BUY_FRAME, BuyPage } from './buyQuestion';

export default view(BuyTip1, (self) => <BuyPage self={self} price="总价" />, BUY_FRAME);
