import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ExmChlM } from '../ExmChlM';
import { Para } from '../ids';

/** A layer's boss, and its reward in this run. */
export class ECPRIt extends CmpBse {
  face!: Sprite;
  layer!: Label;
  rewards!: Node;
  claimed!: Node;

  setDt({ Id, BossId, Prize }: Row<'Cfg_LimitFightMoster'>): void {
    setSprite(this.face, `i/m/pHdIcn/${Config.I.Cfg_Monster_Data[BossId]?.AnimId}`);
    this.layer.string = `第${Id}境`;
    this.claimed.active = Id <= (ExmChlM.I.currData?.PlayerLayers ?? 0);
    ShowItems(this.rewards, ExmChlM.I.itemNumAdd(Prize, Para.layer));
  }
}
