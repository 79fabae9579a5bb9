import type { Samples } from '#m/ui/samples';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { SkinM } from '#s/m/skin/SkinM';
import { MarsTab } from './ids';
import { MrAddP } from './v/com/MrAddP';
import { MrSkTp } from './v/com/MrSkTp';
import { MarsP } from './v/MarsP';
import { MrsCGt } from './v/star/MrsCGt';
import { MrsMtS } from './v/star/MrsMtS';

const query = { veteran: 1 };
const nodes = (starNodes: string) => ({ ...query, starNodes });
const firstGod = () => SkinM.I.gGoldSkinLiByType(FuncType.Warrior)[0];
const starChange = () => MarsP.Show(MarsTab.starChange, firstGod().id);

function showSkill(): void {
  const { id, cGoldUp, goldCInfo } = firstGod();
  MrSkTp.Show(GradeM.I.gSSkillMars(id, cGoldUp, goldCInfo)[0], goldCInfo);
}

function showMaterials(): void {
  const { i: id } = firstGod();
  MrsMtS.Show(
    2,
    Array.from({ length: 6 }, (_, at) => ({ id, sel: at === 0 })),
  );
}

export default {
  MarsP: { query, open: () => MarsP.Show() },
  MarsMount: { query, open: () => MarsP.Show(MarsTab.mount) },
  MarsClass: { query, open: () => MarsP.Show(MarsTab.godClass) },
  MarsTreasure: { query, open: () => MarsP.Show(MarsTab.treasure) },
  MarsQuench: { query: { ...query, topGrade: FuncType.Warrior, forging: 1 }, open: () => MarsP.Show() },
  MrsCha: { query: nodes('4,2,0'), open: starChange },
  MrsChaLocked: { query, open: starChange },
  MrsChaLimit: { query: nodes('5,2,0'), open: starChange },
  MrsChaTop: { query: nodes('15,9,3'), open: starChange },
  MrsMtS: { query, open: showMaterials },
  MrsCGt: { query: nodes('5,2,0'), open: () => MrsCGt.Show(firstGod()) },
  MrSkTp: {
    query: nodes('7,2,0'),
    open: showSkill,
    except: [{ kind: 'dead', at: 'MarSkl', because: 'its tip is open' }],
  },
  MrAddP: { query: { ...query, dressed: 1 }, open: () => MrAddP.ShowLine(FuncType.Horse) },
} satisfies Samples;
