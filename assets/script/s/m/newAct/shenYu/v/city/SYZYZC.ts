import type { Label, Node, RichText, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { getTimeStr } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import type { SZShow } from '#types/proto';
import { getCampCityGid, getCityName, getCityTotem, gGidConfig } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SYZCIt } from './SYZCIt';

/** Those who hold a position in their sect, then by merit and by power. */
const rankOf = ({ Zongzhu }: SZShow) => Zongzhu || Number.MAX_SAFE_INTEGER;
const byStanding = (a: SZShow, b: SZShow) => rankOf(a) - rankOf(b) || b.Military - a.Military || b.Power - a.Power;

/** The main city of the own camp, and its people. */
export class SYZYZC extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<SYZYZC>({ prefabName: 'p/m/newAct/shenYu/main/SYZYZC' });
  }

  famicon!: Sprite;
  RichName!: Label;
  LabelNum!: Label;
  LabelSect!: Label;
  LabelLand!: Label;
  LabelAdd!: RichText;
  LabelMore!: RichText;
  scrollview!: List;

  private players: SZShow[] = [];

  override onLoad(): void {
    this.addEach([EId.On_SYMap_UpdateMainCityInfo], this.refresh);
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    ShenYN.I.c_C2JSZMainCity();
  }

  override start(): void {
    this.refresh();
  }

  private refresh(): void {
    const city = ShenYM.I.getMainCityInfo();
    if (!city) return;
    const row = gGidConfig(getCampCityGid(city.Camp));
    setSprite(this.famicon, getCityTotem(city.Camp));
    this.RichName.string = `${getCityName(city.Camp)}主城`;
    this.LabelNum.string = city.PlayerNumber;
    this.LabelSect.string = city.XianzongNumber;
    this.LabelLand.string = `${city.BlockNumber}/${city.TotalBlockNumber}`;
    this.LabelAdd.string = inGreen(`${row?.PerQty ?? 0}/${getTimeStr(row?.SettleTime ?? 0)}`);
    const hours = Math.floor((row?.ValidTime ?? 0) / 3600);
    this.LabelMore.string = `<color=#7B2E10>最多累计</c>${inGreen(`${hours}小时`)}收益`;
    this.players = city.show.toSorted(byStanding);
    this.scrollview.numItems = this.players.length;
  }

  renderPlayer(row: Node, index: number): void {
    row.need('', SYZCIt).setData(this.players[index]);
  }
}
