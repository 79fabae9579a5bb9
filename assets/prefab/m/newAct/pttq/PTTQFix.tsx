import { view } from '#kit';
import { PTTQFix } from '#s/m/newAct/pttq/v/PTTQFix';
import { makeUpPage } from '../welfre/parts';

export default view(PTTQFix, (self) => makeUpPage(self, 'PTTQFix', '补签计入累计签到天数'));
