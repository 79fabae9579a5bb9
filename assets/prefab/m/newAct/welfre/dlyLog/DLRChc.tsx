import { view } from '#kit';
import { DLRChc } from '#s/m/newAct/welfre/v/DLRChc';
import { makeUpPage } from '../parts';

export default view(DLRChc, (self) => makeUpPage(self, 'DLRChc', '有过充值的日子可以免费补签'));
