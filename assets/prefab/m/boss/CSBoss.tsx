/*
 * Gives the CSBoss component four sub-tabs, whose order follows the texts.
 */
import { view } from '#kit';
import { CSBoss } from '#s/m/boss/v/CSBoss';
import { SubTabPages } from './parts';

export default view(CSBoss, (self) => (
  <SubTabPages self={self} name="CSBoss" texts={['个人首领', 'VIP首领', '多人首领', '悬赏首领']} />
));
