/*
 * Gives the boss window an empty root and six comma-joined tab titles.
 */
import { view } from '#kit';
import { BossP } from '#s/m/boss/v/BossP';

const TABS = ['本服首领', '跨服首领', '极限挑战', '通天首领', '榜单竞技', '掉落记录'];

export default view(BossP, () => <node name="BossP" />, { BtnStrs: TABS.join(',') });
