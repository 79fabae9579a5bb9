import type { Label, Node, RichText, TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { SkItem } from '#s/com/v/SkItem';
import { CirclM } from '../CirclM';
import { bondSkill } from './bondSkill';
import type { CircleStage } from './CircleStage';
import { CrSkIt } from './CrSkIt';
import { followCircles } from './changes';

const CELLS_IN_VIEW = 10;

/** Those not activated first, then by bond stage, quality and id. */
function getSortIds(): number[] {
  const circles = CirclM.I;
  const keys = [
    (id: number) => Number(circles.isActive(id)),
    (id: number) => circles.getFzStageById(id),
    (id: number) => Config.I.GetCfgItem(circles.gIcon(id))?.Quality ?? 0,
  ];
  return circles.getRzsByType().sort((a, b) => keys.map((key) => key(a) - key(b)).find(Boolean) ?? a - b);
}

/** The bond window: every circle that can be bonded, with its stage and its skill. */
export class CirFnd extends WinBig {
  static Show(type?: number, id?: number): void {
    UIMgr.I.showWindowFrameBig<CirFnd>({ prefabName: 'p/m/circle/CirFnd' }, type, id);
  }

  list!: List;
  SpriteArrow!: Node;
  stage!: CircleStage;
  family!: Label;
  skill!: SkItem;
  skillname!: Label;
  desc!: RichText;
  red!: Node;

  select_id = 0;

  private ids: number[] = [];

  override onLoad(): void {
    followCircles(this, () => this.updateShow());
  }

  override init([type, id]: [number?, number?]): void {
    this.select_id = id || (type && CirclM.I.getRzsByType(type).at(0)) || 0;
    this.updateShow();
    this.list.scrollTo(Math.max(0, this.ids.indexOf(this.select_id)), 0);
  }

  /** The open window is asked for again, perhaps for another circle. */
  override changeTab(_type?: number, args?: [number?, number?]): void {
    if (args) this.init(args);
  }

  renderCircle(node: Node, index: number): void {
    const id = this.ids[index];
    const cell = node.need('', CrSkIt);
    cell.stData(id, id === this.select_id, CirclM.I.checkItemRedRZ(id));
    cell.showStage(CirclM.I.getFzStageById(id));
  }

  on_skin_clicked({ currentTarget }: TouchEvent): void {
    this.select_id = currentTarget?.getComponent(CrSkIt)?.circleId ?? this.select_id;
    this.updateShow();
  }

  on_find_clicked(): void {
    if (this.select_id) CirclM.I.showCirTFd(this.select_id);
  }

  private updateShow(): void {
    const circles = CirclM.I;
    this.ids = getSortIds();
    if (!this.ids.includes(this.select_id))
      this.select_id = this.ids.find((id) => circles.checkItemRedRZ(id)) ?? this.ids.at(0) ?? 0;
    this.list.numItems = this.ids.length;
    this.SpriteArrow.active = this.ids.length > CELLS_IN_VIEW;
    const id = this.select_id;
    if (!id) return;
    const { cell, text } = bondSkill(id);
    this.stage.show(id, circles.getFzRzFightValueById(id));
    this.family.string = circles.getBondTitle(circles.gType(id));
    this.skill.fill(cell);
    this.skillname.string = `【${cell.Name}】`;
    this.desc.string = text;
    this.red.active = circles.checkItemRedRZ(id);
  }
}
