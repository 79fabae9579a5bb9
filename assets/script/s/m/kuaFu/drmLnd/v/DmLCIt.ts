import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite, setState } from '#m/uts/sprites';
import type { IllusionCheckPoint } from '#types/proto';
import { DrmLndM } from '../DrmLndM';
import { ART, CheckPointState, placeOf } from '../ids';

export function isWorthFighting(record: IllusionCheckPoint): boolean {
  if (record.CheckPointState !== CheckPointState.open) return record.CheckPointState === CheckPointState.cleared;
  return RoleM.I.d.FightValue >= DrmLndM.I.getMinFv(...placeOf(record));
}

/** A checkpoint of a chapter. */
export class DmLCIt extends CmpBse {
  icon!: Sprite;
  chosen!: Node;
  nameLab!: Label;
  passMark!: Node;
  lock!: Node;
  dot!: Node;

  private record?: IllusionCheckPoint;
  private index = 0;

  uptDt(record: IllusionCheckPoint, isSelected: boolean, index: number): void {
    const row = DrmLndM.I.getGKCfg(...placeOf(record));
    this.record = record;
    this.index = index;
    this.node.name = `checkPoint${record.CheckPointId}`;
    this.chosen.active = isSelected;
    this.lock.active = record.CheckPointState === CheckPointState.locked;
    if (row) setSprite(this.icon, ART + row.CoverName);
    setState(this.icon, this.lock.active);
    this.nameLab.string = `第${record.CheckPointId}关`;
    this.passMark.active = record.CheckPointState === CheckPointState.finished;
    this.dot.active = isWorthFighting(record);
  }

  choose(): void {
    if (this.lock.active) MsgToast.ShowWithColor('通关前一关卡后解锁');
    else if (this.record) E.I.onE(EId.On_HJ_UptGK, this.record, this.index);
  }
}
