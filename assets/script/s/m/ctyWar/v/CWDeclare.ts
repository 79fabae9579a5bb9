import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { SceQut } from '#s/com/SceQut';
import type { CityFamily } from '#types/proto';
import { CtyM } from '../CtyM';
import { CtyN } from '../CtyN';
import { CityState, OCCUPIES } from '../ids';

const NODE_NAME = '__DeclareState__';
const LONGEST_NAME = 24;

const nameOf = ({ World, FamilyName }: CityFamily) => WorldStrFormat(World) + FamilyName;

/** What can be done with one city: declare, enter, or read who holds it. */
export class CWDeclare extends CmpBse {
  static Show(parent: Node, cityId: number): void {
    const assign = (node: Node) => {
      node.name = NODE_NAME;
      node.need('', CWDeclare).cityId = cityId;
    };
    const standing = parent.getChildByName(NODE_NAME);
    if (standing) assign(standing);
    else UIMgr.I.createUi({ prefabName: 'p/m/ctyWar/com/CWDeclare', parent, x: 0, y: 0, onloadCall: assign });
  }

  winner!: Node;
  winnerName!: Label;
  declareBtn!: Node;
  declared!: Node;
  enterBtn!: Node;

  cityId = 0;

  override start(): void {
    this.addE(EId.On_DeclareList, this.draw);
    this.draw();
  }

  declare(): void {
    if (RoleM.I.d.FamilyId) CtyN.I.s_CityChoose(this.cityId);
    else MsgToast.Show('请先加入家族');
  }

  enter(): void {
    if (!this.hasCity()) return;
    CtyM.I.CurrCity = this.cityId;
    SceQut.Show(CtyM.I.gCityCfg(this.cityId)?.MapId ?? 0, () => CtyN.I.s_Join());
  }

  showDetail(): void {
    if (!this.hasCity()) return;
    const model = CtyM.I;
    const families = model.gCityData(this.cityId)?.Familys ?? [];
    const holder = families.find(({ FamilyState }) => FamilyState === OCCUPIES);
    const list = holder
      ? [{ lab: '占领家族:', name: nameOf(holder) }]
      : families.map((family) => ({ lab: '宣战家族:', name: nameOf(family) }));
    Views.CtyWDt.Show({ list, name: model.gCityName(this.cityId), desc: model.gCityDesc(this.cityId) });
  }

  private hasCity(): boolean {
    if (!this.cityId) MsgToast.Show(`数据错误：${this.cityId}`);
    return this.cityId > 0;
  }

  private draw(): void {
    const { CityState: state = CityState.none, Familys = [] } = CtyM.I.gCityData(this.cityId) ?? {};
    const holder = state === CityState.decided && Familys.findLast(({ FamilyState }) => FamilyState === OCCUPIES);
    const isAtWar = state === CityState.declared || state === CityState.fighting;
    const mayDeclare = isAtWar && CtyM.I.decList.includes(this.cityId);
    const takesPart = !mayDeclare && Familys.some(({ FamilyId }) => FamilyId === RoleM.I.d.FamilyId);
    const mark = this.node.parent?.getChildByName('nZhanling');
    this.winner.active = Boolean(holder);
    if (mark) mark.active = this.winner.active;
    if (holder) this.winnerName.string = strClp(nameOf(holder), LONGEST_NAME);
    this.declareBtn.active = mayDeclare;
    this.declared.active = takesPart && state === CityState.declared;
    this.enterBtn.active = takesPart && state === CityState.fighting;
  }
}
