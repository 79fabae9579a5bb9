import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { MarryM } from '../../MarryM';

/** A stage of the couple's instance. */
export class MrBatIt extends CmpBse {
  face!: Sprite;
  stage!: Label;
  foe!: Label;
  prizes!: Node;
  passed!: Node;

  setData({ Id, MonsterId, Prize }: Row<'Cfg_WeddingInstance_Data'>): void {
    const { Name = '', AnimId = MonsterId } = Config.I.Cfg_Monster_Data[MonsterId] ?? {};
    setSprite(this.face, `i/m/pHdIcn/${AnimId}`);
    this.stage.string = `第${Id}关`;
    this.foe.string = Name;
    ShowItems(this.prizes, Prize);
    this.passed.active = Id <= MarryM.I.state.InsMaxStage;
  }
}
