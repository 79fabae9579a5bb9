/*
 * Binds RebSuc to the same Rise layout that BrkSuc uses.
 */
import { view } from '#kit';
import { RebSuc } from '#s/m/xiuXan/v/rebirt/RebSuc';
import { Rise } from '../parts';

export default view(RebSuc, (self) => <Rise self={self} name="RebSuc" />);
