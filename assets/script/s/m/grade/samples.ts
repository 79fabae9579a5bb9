import type { Samples, Unopened } from '#m/ui/samples';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from './FuncType';
import { GradeM } from './GradeM';
import { GradeAward } from './v/award/GradeAward';
import { DeAddP } from './v/cells/DeAddP';
import { DeSTip } from './v/cells/DeSTip';
import { DegEqp } from './v/equip/DegEqp';
import { DeSGet } from './v/get/DeSGet';
import { DSnGet } from './v/get/DSnGet';
import { DeLiaS } from './v/pills/DeLiaS';
import { DeZhuL } from './v/pills/DeZhuL';
import { DePsychic } from './v/psychic/DePsychic';
import { DeTLGet } from './v/psychic/DeTLGet';
import { DegSkl } from './v/skills/DegSkl';
import { Grade } from './v/window/Grade';

const query = { veteran: 1 };
const type = FuncType.Horse;

/** One that lies in the bag, and can be put on. */
function showPiece(): void {
  const [piece] = BagM.I.getItemDataByUnequiped(type, 1);
  if (piece) BagInf.Show(piece.itemData);
}

function showSkinSkill(): void {
  const attr = () => AttrModel.GetAttribute(GradeM.I.gCurrCfg()?.AttrId ?? 0);
  DeSTip.Show({ icon: 3, name: '踏云', star: 1, openLv: 5, attr: attr(), nAttr: attr().mul(2) });
}

export default {
  Grade: { query, open: () => Grade.Show() },
  GradeWing: { query, open: () => Grade.Show(1) },
  GradeWeapon: { query, open: () => Grade.Show(2) },
  GradeTreasure: { query, open: () => Grade.Show(3) },
  DePsychic: { query, open: () => DePsychic.Show() },
  DeLiaS: { query, open: () => DeLiaS.Show(type) },
  DeZhuL: { query, open: () => DeZhuL.Show(type) },
  DegSkl: { query, open: () => DegSkl.Show({ type }) },
  DegEqp: { query, open: () => DegEqp.Show({ type }) },
  InfEqpG: { query, open: showPiece },
  GradeAward: { query, open: () => GradeAward.Show(type) },
  DeSGet: { query, open: () => DeSGet.Show(type, null, 1, 3) },
  DSnGet: { query, open: () => DSnGet.Show(3005, type, 0, { n: '赤焰麒麟', q: 5 }) },
  DeTLGet: { query, open: () => DeTLGet.Show(5401, GradeM.I.gTLAnimD()[0].name) },
  DeSTip: { query, open: showSkinSkill, except: [{ kind: 'dead', at: 'DSnSkI', because: 'its tip is open' }] },
  DeAddP: { query, open: () => DeAddP.Show([{ t: '坐骑进阶', a: GradeM.I.gradeAttr() }]) },
  GradeLast: {
    query: { ...query, topGrade: type },
    open: () => Grade.Show(),
  },
  GradeForge: { query: { ...query, topGrade: type, forging: 1 }, open: () => Grade.Show() },
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/grade/DeSkin': "the partners' samples show it: `audit -- partnerskin`",
  'p/m/grade/com/DeName': "the circles' pages show it: `audit -- circle`",
};
