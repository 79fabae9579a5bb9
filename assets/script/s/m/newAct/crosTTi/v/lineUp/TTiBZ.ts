import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { WarBO } from '#s/m/com/v/ladder/WarBO';
import { isSameUnit, WarBstIm } from '#s/m/com/v/ladder/WarBstIm';
import { RedDot } from '#s/m/redDot/RedDot';
import { croTTiM } from '../../croTTiM';
import { WAR_TABS } from '../../teams';
import type { WarUnitDt } from '../../units';

/** The team from 0, the list's tab, and the unit to choose. */
type Opening = [team: number, tab: number, unitId?: number, petId?: string];

/** The line-up of the ladder's two teams: a stage with the places, and a list of the units of one kind. */
export class TTiBZ extends WinBig {
  static Show(...opening: Opening): void {
    UIMgr.I.showWindowFrameBig<TTiBZ>(
      { prefabName: 'p/m/newAct/crosTTi/TTiBZ', selectedIndex: opening[0] },
      ...opening,
    );
  }

  places: WarBO[] = [];
  toggles: Toggle[] = [];
  list!: List;
  empty!: Node;

  private team = 0;
  private listTab = 0;
  private units: WarUnitDt[] = [];
  private chosen: WarUnitDt | undefined;

  override init(opening: Opening): void {
    this.addE(EId.On_TianTi_WarSel, (unit, _index) => this.choose(unit));
    this.addE(EId.On_TianTi_TeamBattleList, this.refresh);
    this.openOn(opening);
  }

  /** With `opening` the open window is asked for again. */
  override changeTab(team = 0, opening?: unknown): void {
    if (Array.isArray(opening)) {
      this.openOn(opening as Opening);
      return;
    }
    super.changeTab(team);
    this.team = team;
    this.refresh();
  }

  onTab(): void {
    const tab = this.toggles.findIndex(({ isChecked }) => isChecked);
    if (tab < 0 || tab === this.listTab) return;
    this.listTab = tab;
    this.chosen = undefined;
    this.refresh();
    if (this.units.length) this.list.scrollTo(0, 0);
  }

  renderUnit(cell: Node, index: number): void {
    const unit = this.units[index];
    cell.name = `unit_${unit.PetInfo?.Id ?? unit.Id}`;
    cell.need('', WarBstIm).stData(unit, this.chosen, this.listTab, index);
  }

  private openOn([team, tab, unitId = 0, petId = '']: Opening): void {
    this.listTab = Math.max(tab, 0);
    this.toggles[this.listTab].isChecked = true;
    this.chosen = this.unitsOf(this.listTab).find(({ Id, PetInfo }) =>
      petId ? PetInfo?.Id === petId : unitId > 0 && Id === unitId,
    );
    this.changeTab(team);
  }

  private unitsOf(tab: number): WarUnitDt[] {
    return croTTiM.I.getZZhanList(WAR_TABS[tab].func, WAR_TABS[tab].belong);
  }

  private choose(unit?: WarUnitDt): void {
    this.chosen = unit;
    for (const place of this.places) place.refreshBtn(unit, this.listTab);
  }

  private refresh(): void {
    const model = croTTiM.I;
    const places = this.team === 0 ? model.TeamBattle1 : model.TeamBattle2;
    this.units = this.unitsOf(this.listTab);
    this.chosen = this.units.find((unit) => isSameUnit(unit, this.chosen));
    this.empty.active = this.units.length === 0;
    this.list.numItems = this.units.length;
    this.list.updateAll();
    for (const place of this.places) place.setData(this.team + 1, places, this.chosen, this.listTab);
    const open = model.judgeTeamUnitType(places);
    for (const [tab, { node }] of this.toggles.entries()) RedDot.add1(node, null, open.includes(tab));
  }
}
