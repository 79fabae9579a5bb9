import type { Label, Node, RichText } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { realmFull } from '#m/uts/gameTexts';
import { showDarkRainBow } from '#m/uts/rainbow';
import { inBrown } from '#m/uts/tints';
import type { SkItem } from '#s/com/v/SkItem';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { ForgeTab } from '#s/m/eqpDev/kinds';
import { flash } from '#s/uts/flash';
import { MagicN } from '../../magic/MagicN';
import type { RoleGodSkill } from '../../magic/RoleGodSkill';

function stateOf({ Open, Realm, Reborn, Break }: RoleGodSkill): string {
  if (Open) return '已开启';
  if (Realm > 0) return `【境界】${realmFull(Realm, false) || `${Realm}级`}`;
  return Reborn > 0 || Break > 0 ? `【转生】${Reborn}转${Break}重开启` : '';
}

/** One magic of the list. */
export class MgItm extends CmpBse {
  iconNd!: SkItem;
  aniNd!: Node;
  bActive!: Node;
  nameLb!: Label;
  openLb!: Label;
  descLb!: RichText;
  descSD!: Label;

  data: RoleGodSkill | null = null;

  stData(magic?: RoleGodSkill | null): void {
    if (!magic) {
      this.colse();
      return;
    }
    const hasOpened = magic.Open && this.data?.Id === magic.Id && !this.data.Open;
    this.data = magic;
    this.node.name = `magic${magic.Id}`;
    this.iconNd.fill({ ...magic, Active: magic.Open });
    showDarkRainBow(magic.Name, this.nameLb, magic.Quality);
    this.openLb.string = stateOf(magic);
    this.openLb.node.color = magic.Open ? '#12a710' : '#fe9500';
    this.bActive.active = magic.CanActive;
    this.descLb.string = inBrown(magic.Desc);
    this.descSD.string = magic.SdDesc;
    this.descSD.node.active = magic.SdDesc !== '';
    if (hasOpened) flash(this.aniNd, 'e/com/ui_6032');
  }

  activate(): void {
    if (this.data) MagicN.I.cSkillActive(this.data.Id);
  }

  openForge(): void {
    if (OpenLmtM.CalcLimit(ForgeFn.divine)) Views.EqpDev.Show(ForgeTab.divine);
  }
}
