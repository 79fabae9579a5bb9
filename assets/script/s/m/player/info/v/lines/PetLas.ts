import type { Label, Node, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showRainBowStr } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { PInfoM } from '../../PInfoM';

/** The pills that one of another player's lines, or spirit companions, has eaten. */
export class PetLas extends WinSm<WinFS1> {
  static Show(type: number, title = '炼神'): void {
    UIMgr.I.showWinFSmall1<PetLas>({ prefabName: 'p/m/player/info/PetLas', title }, type);
  }

  Bg!: BgItem;
  ItmName!: Label;
  Ric_TS!: RichText;
  zlnd!: ZhanLiNode;
  no_Node!: Node;
  pry_Node!: AttrBlock;

  override onShow([type]: number[]): void {
    const { iCfg, attr } = PInfoM.T(type).gLSInfo() ?? {};
    const [eaten, cap] = PInfoM.T(type).gLSPgs();
    const attrs = attr?.attrs.filter(({ value }) => value) ?? [];
    this.Bg.fill(iCfg && { IId: iCfg.Id }, { ...BARE, needLink: true });
    showRainBowStr(iCfg?.Name ?? '', this.ItmName, iCfg?.Quality);
    this.Ric_TS.string = `${inGreen(eaten)}<color=#8d4a2c>/${cap}</c>`;
    this.zlnd.show(attr?.fightValue ?? 0);
    this.no_Node.active = attrs.length === 0;
    this.pry_Node.node.active = attrs.length > 0;
    this.pry_Node.show({ attrs });
  }
}
