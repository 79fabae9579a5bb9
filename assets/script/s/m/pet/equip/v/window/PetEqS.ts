import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2ItemsPlus } from '#m/uts/itemTexts';
import { showDarkRainBow } from '#m/uts/rainbow';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { BagM } from '#s/m/bag/BagM';
import type { LuckStuff } from '../../ids';
import { showPiece } from '../com/pieceLooks';

/** The choice of the forge's optional material. One of which the bag holds too few may be chosen too. */
export class PetEqS extends WinSm<WinFS1> {
  static Show(useId?: number): void {
    UIMgr.I.showWinFSmall1<PetEqS>({ prefabName: 'p/m/pet/PetEqS', title: '选择自选材料' }, useId);
  }

  lytStuffs!: List;

  private readonly stuffItems = String2ItemsPlus(Config.I.Cfg_PetEquip_Config.ForgeQualityStuffs?.CfgValue);
  private useId: number | undefined;

  override onShow([useId]: [useId?: number]): void {
    this.useId = useId;
    this.lytStuffs.numItems = this.stuffItems.length;
  }

  render(slot: Node, index: number): void {
    const { id, type: kind, num: need = 1 } = this.stuffItems[index];
    const row = Config.I.GetCfgItem(id);
    const counter = slot.need('ItemNeed', ItemNeed);
    counter.setData(id, need);
    showPiece(counter.cell, { IId: id }, { needLink: false });
    showDarkRainBow(row?.Name ?? '', slot.need('name', Label), row?.Quality);
    slot.need('words', Label).string = row?.Description ?? '';
    slot.need('SpriteBg1').active = slot.need('Useing').active = id === this.useId;
    slot.name = `stuff${kind}`;
    setTap(slot, id !== this.useId && (() => this.choose({ id, kind, need, own: BagM.I.getNumByIId(id) })));
  }

  takeOff(): void {
    this.choose();
  }

  private choose(stuff?: LuckStuff): void {
    E.I.onE(EId.On_PetEqpForgeLuckStuffChanged, stuff);
    this.colse();
  }
}
