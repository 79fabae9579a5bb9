import type { Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import type { FamilyMember, SectMember } from '#types/proto';
import { PostCard } from './PostCard';
import { SecPrg } from './SecPrg';

/** The card of the sect's master, or of a family's head. */
export class SectLd extends PostCard {
  s_ZW!: Sprite;
  bt_TQ!: Node;

  setSectData(master?: SectMember | null): void {
    this.bt_TQ.active = true;
    setSprite(this.s_ZW, 'i/m/sect/img_zongzhuIcn');
    this.drawHolder(master);
  }

  setFamData(head?: FamilyMember | null): void {
    this.bt_TQ.active = false;
    setSprite(this.s_ZW, 'i/m/sect/img_zuzhang');
    this.drawHolder(head);
  }

  openPrivileges(): void {
    SecPrg.Show();
  }
}
