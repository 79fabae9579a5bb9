import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { ViewBlock } from '#s/uts/ViewBlock';
import { showBoss } from '../../v/showBoss';
import type { Floor } from '../ToweM';
import { FloorItem, FloorState } from './FloorItem';

/** A floor of the war-god tower: its boss on a dais. */
export class ZSBigIt extends FloorItem {
  Pass!: Node;
  Ani!: Node;
  RewNode!: Node;
  PlayerNode!: Node;

  protected draw({ BossId, ShowPrize }: Floor, state: FloorState): void {
    this.Pass.active = state === FloorState.cleared;
    this.markCurrent(this.Ani, state, 'e/player/ui_6574');
    ViewBlock.ShowItems(this.RewNode, state === FloorState.current ? ShowPrize : '');
    showBoss(this.PlayerNode, Config.I.Cfg_Monster_Data[BossId]?.AnimId);
  }
}
