import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkName } from '#s/com/v/SkName';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { setOfRow } from '#s/m/hero/v/sets';
import { gYJEquipId, pieceAttr } from '#s/m/yanJia/rows';
import { PInfoM } from '../../PInfoM';
import { PYJCIt } from './PYJCIt';
import { PieceCell, PYJEIt } from './PYJEIt';

/** The suits of another player's mecha, piece by piece. */
export class PYJSuit extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<PYJSuit>({ prefabName: 'p/m/player/info/PYJSuit', title: '套装' });
  }

  suits!: Node;
  pieces!: Node;
  figure!: Node;
  namePlate!: SkName;
  power!: ZhanLiNode;
  pieceName!: Label;
  attrs!: AttrBlock;

  override start(): void {
    this.addE(EId.On_YJ_Suit_sel, (suit) => this.show(suit, 0));
    this.addE(EId.On_YJ_Eqp_sel, (slot) => this.show(PInfoM.I.curSuit_sel, slot));
    this.show(0, 0);
  }

  private show(chosen: number, slot: number): void {
    const player = Object.assign(PInfoM.I, { curSuit_sel: chosen, curEquit_sel: slot });
    const suits = player.gSuitInfo();
    showEach(this.suits, suits, (cell, suit, at) => {
      cell.name = `suit${at}`;
      cell.need('', PYJCIt).setData(suit, at, chosen);
    });
    if (!suits[chosen]) return;
    const { Typ, Quality, SuitName, SuitItemId, equipMap } = suits[chosen];
    const count = equipMap.filter(Boolean).length;
    const { FV, base_A, more_A } = player.gYJSuitAttr(equipMap, Typ, count);
    const aId = String(player.gYJEquip(gYJEquipId(Typ))?.AnimId);
    showSkinFigure(this.figure, FuncType.YanJa, { id: 0, aId, goldCInfo: undefined });
    this.namePlate.init({ q: Quality, name: SuitName, starL: 0 });
    this.power.showSets(FV, count > 0, { 套装激活属性: base_A, 套装装备总属性: more_A });
    showEach(this.pieces, equipMap, (cell, piece, at) => {
      cell.name = `piece${at + 1}`;
      cell.need('', PYJEIt).setData(piece, at, slot, PieceCell.ofSuit, SuitItemId[at], Typ);
    });
    const piece = equipMap[slot];
    const row = Config.I.GetCfgItem(SuitItemId[slot]);
    this.pieceName.string = `${row?.Name ?? ''} ${piece ? `${piece.itemData.Lev}级` : '未打造'}`;
    this.attrs.show(piece ? pieceAttr(piece, Typ).mul(1) : setOfRow(row));
  }
}
