import { Label, type Node, type RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { showRainBowStr } from '#m/uts/rainbow';
import { stringOutput } from '#m/uts/texts';
import { GetStr } from '#s/com/attr/attrTexts';
import { PetHed } from '#s/com/pet/v/PetHed';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { Totem } from '#s/m/pet/totem/totemRules';
import { gearAttrs, gearOf, showTotem } from '#s/m/pet/v/totem/totemLook';
import type { Pet2 } from '#types/proto';
import { PInfoM } from '../../PInfoM';

/** More heads than this are drawn smaller. */
const SEATS_ACROSS = 4.6;
const REACHED = '#17741a';
const AHEAD = '#8a7a68';

/** The viewed player's totems, one at a time: its gear, the pets in it and the power steps that they reach. */
export class PTotem extends CmpBse {
  static Show(pets: readonly Pet2[]): void {
    const totems = PInfoM.I.gToTeList();
    if (totems.length === 0) MsgToast.Show('该玩家尚未激活图腾');
    else
      UIMgr.I.showPrefab('p/m/player/info/PTotem', GmMgr.I.topUI, (node) =>
        node.need('', PTotem).setData(totems, pets),
      );
  }

  tabs!: Node;
  figure!: Node;
  totemName!: Label;
  seats!: Node;
  attrs!: AttrBlock;
  powers!: RichText;

  setData(totems: readonly Totem[], pets: readonly Pet2[]): void {
    const choose = (chosen: number) => {
      for (const [at, tab] of this.tabs.children.entries()) tab.need('on').active = at === chosen;
      this.show(totems[chosen], pets);
    };
    showEach(this.tabs, totems, (tab, { TotemName }, at) => {
      tab.need('Label', Label).string = TotemName;
      UIMgr.I.clk(tab, () => choose(at), this);
    });
    choose(0);
  }

  private show(totem: Totem, pets: readonly Pet2[]): void {
    const { TotemPets = [], TotemPowers = [] } = totem.UnTotemInfo ?? {};
    const seated = TotemPets.flatMap(({ PetId }) => pets.find(({ Id }) => Id === PetId) ?? []);
    showTotem(this.figure, totem);
    showRainBowStr(`${totem.TotemName} ${gearOf(totem)}阶`, this.totemName, totem.TotemQuality);
    showEach(this.seats, seated, (cell, pet) => cell.need('', PetHed).setdat(pet));
    this.seats.scale = Math.min(1, SEATS_ACROSS / Math.max(seated.length, 1));
    this.attrs.show(gearAttrs(totem, gearOf(totem)));
    this.powers.string = totem.PowerList.map(({ Desc, AttrInfo }, at) =>
      stringOutput(`◆ ${Desc}\n　 ${GetStr(AttrInfo, 1, ' ')}`, TotemPowers[at]?.IsActive ? REACHED : AHEAD),
    ).join('\n');
  }
}
