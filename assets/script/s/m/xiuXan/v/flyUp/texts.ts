import { RoleM } from '#m/mgr/RoleM';
import { FlyUpM } from '../../FlyUpM';

const GIRL = 2;

export const figurePath = () =>
  RoleM.I.getSex() === GIRL ? 'i/m/xiuXan/flyUp/img_fs_nv' : 'i/m/xiuXan/flyUp/img_fs_nan';

/** Which king suit lies ahead of a step; empty when none does. */
export function suitText(step: number): string {
  const suit = FlyUpM.I.suitFrom(step);
  return suit ? `${FlyUpM.I.stageText(suit.FeiShengId)}解锁【${suit.Name}】` : '';
}
