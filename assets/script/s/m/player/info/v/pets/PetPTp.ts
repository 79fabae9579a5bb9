import type { Label, Node, ProgressBar } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { WHOLE } from '#m/uts/numbers';
import { shareOf } from '#s/com/PrgBase';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2 } from '#types/proto';

const APTITUDES = ['ATalent', 'DTalent', 'HTalent', 'Grow'] as const;

/** The attributes and aptitudes of a viewed pet. */
export class PetPTp extends CmpBse {
  static Show(pet: Pet2, word: string): void {
    UIMgr.I.showPrefab('p/m/player/info/PetPTp', GmMgr.I.topUI, (node) => node.need('', PetPTp).setData(pet, word));
  }

  titles: Label[] = [];
  /** Attack, defence, life. */
  values: Label[] = [];
  nod2!: Node;
  /** These three in the order of `APTITUDES`. */
  bars: ProgressBar[] = [];
  barTexts: Label[] = [];
  fullMarks: Node[] = [];

  setData(pet: Pet2, word: string, withAptitudes = true): void {
    const pets = PetM.I;
    this.nod2.active = withAptitudes;
    for (const [at, title] of ['属性', '基础属性', '资质'].entries()) this.titles[at].string = word + title;
    for (const [at, value] of [pets.getAttack(pet), pets.getDef(pet), pets.getHp(pet)].entries())
      this.values[at].string = Math.floor(value);
    for (const [at, name] of APTITUDES.entries()) {
      const value = pet[name];
      const most = pet[`Max${name}`];
      const shown = (amount: number) => (name === 'Grow' ? (amount / WHOLE).toFixed(4) : amount);
      this.bars[at].progress = shareOf(value, most);
      this.barTexts[at].string = `${shown(value)}/${shown(most)}`;
      this.fullMarks[at].active = value >= most;
    }
  }
}
