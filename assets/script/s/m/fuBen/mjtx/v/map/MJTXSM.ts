import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { SetM } from '#s/m/set/SetM';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { YJFBGrid } from '#types/proto';
import { showBoss } from '../../../v/showBoss';
import { GRID_ART } from '../../ids';
import { MJTXM } from '../../MJTXM';

const HOSTED_MS = 1000;

/** What stands on the cell in front of the role, and the choice to take it on. */
export class MJTXSM extends WinSm<WinFS1> {
  static Show(cell: YJFBGrid, random = false): void {
    UIMgr.I.showWinFSmall1<MJTXSM>(
      { prefabName: 'p/m/fuBen/mjtx/MJTXSM', title: random ? '随机事件' : '探索事件' },
      cell,
    );
  }

  icon!: Sprite;
  figure!: Node;
  eventName!: Label;
  story!: Label;
  prizes!: Node;
  cost!: Label;
  verb!: Label;

  private cell!: YJFBGrid;
  /** The map takes it on by itself. */
  private isHosted = false;

  override onShow([cell]: [YJFBGrid]): void {
    this.cell = cell;
    const {
      Name = '',
      Desc = '',
      Verb = '确定',
      Power = 0,
      Prize = '',
      AnimId,
      EventType,
    } = MJTXM.I.gEventCfg(cell.EventId) ?? {};
    this.eventName.string = Name;
    this.story.string = Desc;
    this.verb.string = Verb;
    this.cost.string = Power < 0 ? `恢复神力 ${-Power}` : `消耗神力 ${Power}`;
    this.icon.node.active = !AnimId && Boolean(EventType);
    if (this.icon.node.active) setSprite(this.icon, `${GRID_ART}img_dj${EventType}`);
    showBoss(this.figure, AnimId);
    ViewBlock.ShowItems(this.prizes, Prize);
    this.addE(EId.On_YJFB_GetOut, this.colse);
    this.isHosted = SetM.I.AutoHelperState;
    if (this.isHosted) this.after(HOSTED_MS, this.colse);
  }

  confirm(): void {
    this.colse();
    if (!this.isHosted) Views.MJMap.I?.trigger(this.cell);
  }
}
