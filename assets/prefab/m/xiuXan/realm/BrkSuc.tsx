/*
 * Binds BrkSuc to the shared Rise layout, handing it the whole self.
 */
import { view } from '#kit';
import { BrkSuc } from '#s/m/xiuXan/v/realm/BrkSuc';
import { Rise } from '../parts';

export default view(BrkSuc, (self) => <Rise self={self} name="BrkSuc" />);
