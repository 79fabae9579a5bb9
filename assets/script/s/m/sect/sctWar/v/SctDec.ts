import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { SceQut } from '#s/com/SceQut';
import type { TimeDw } from '#s/com/TimeDw';
import type { WarSect } from '#types/proto';
import { OCCUPIES, SECTSTATE } from '../ids';
import { SctM } from '../SctM';
import { SctN } from '../SctN';

enum Step {
  enter = 0,
  countdown = 1,
  winner = 2,
  winnersPrize = 3,
  consolation = 4,
}
const LONGEST_NAME = 24;

const nameOf = ({ World, SectName }: WarSect) => WorldStrFormat(World) + SectName;

/** One city of the sect war, and what the player can do there. */
export class SctDec extends CmpBse {
  /** In the order of the constants above. */
  states: Node[] = [];
  cityName!: Label;
  winner!: Label;
  clock!: TimeDw;

  private city?: Row<'Cfg_SectWarMap'>;

  init(city: Row<'Cfg_SectWarMap'>): void {
    this.city = city;
    this.cityName.string = city.Name;
    for (const node of this.states) node.active = false;
    const { record } = this;
    if (!record) return;
    const isOwn = record.Sects.some(({ SectArea }) => SectArea === RoleM.I.d.LoginAreaId);
    const winner = record.Sects.find(({ SectArea }) => SectArea === record.WinnerSect);
    if (record.CityState === SECTSTATE.end && winner) {
      const mayClaim = isOwn && !SctM.I.GetWarPrizeLI.includes(city.Layer);
      const prize = winner.SectArea === RoleM.I.d.LoginAreaId ? Step.winnersPrize : Step.consolation;
      this.winner.string = strClp(nameOf(winner), LONGEST_NAME);
      this.states[mayClaim ? prize : Step.winner].active = true;
    } else if (record.CityState === SECTSTATE.fight && isOwn) {
      this.states[Step.enter].active = true;
    } else if (record.CityState === SECTSTATE.xuan && isOwn) {
      const layer = SctM.I.getCurLayerData(SctM.I.gWarData?.ActState ?? 0);
      this.states[Step.countdown].active = true;
      this.clock.stopTime('');
      if (layer) this.clock.stTime(Now(), layer.STime);
    }
  }

  enter(): void {
    if (!this.city) return;
    SctM.I.CurrCity = this.city.Id;
    SceQut.Show(this.city.MapId, () => SctN.I.s_Join());
  }

  claim(): void {
    if (this.city) SctN.I.s_GetPanWarPrize(this.city.Layer);
  }

  showDetail(): void {
    if (!this.city) return;
    const sects = this.record?.Sects ?? [];
    const holder = sects.find(({ SectState }) => SectState === OCCUPIES);
    const list = holder
      ? [{ lab: '占领仙宗:', name: nameOf(holder) }]
      : sects.map((sect) => ({ lab: '宣战仙宗:', name: nameOf(sect) }));
    const desc = SctM.I.getCurLayerData(this.city.Layer)?.Desc ?? '';
    Views.CtyWDt.Show({ name: this.city.Name, desc, list });
  }

  private get record() {
    return SctM.I.gWarData?.CityData.find(({ CityId }) => CityId === this.city?.Id);
  }
}
