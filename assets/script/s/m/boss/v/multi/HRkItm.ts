import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import type { MultiBossDamage } from '#types/proto';
import { RnkRwd } from './RnkRwd';

/** A place of the damage ranking. */
export class HRkItm extends CmpBse {
  owner!: Node;
  rank!: Label;
  nick!: Label;
  hurt!: Label;

  private place = 0;
  private prize = '';

  init(place: number, boss: Row<'Cfg_Boss_Multi_Data'>): void {
    this.place = place;
    this.prize = boss[`Order${place as 1 | 2 | 3 | 4 | 5}PrizeShow`];
    this.owner.active = place === 1;
    this.rank.string = place === 1 ? '' : String(place);
  }

  upt(entry: MultiBossDamage | undefined): void {
    this.nick.string = entry ? WorldStrFormat(RoleM.I.d.WorldName) + entry.Nick : '虚位以待';
    this.hurt.string = entry ? String(entry.Damage) : '';
  }

  reward(): void {
    if (this.prize) RnkRwd.Show(this.prize, this.place);
  }
}
