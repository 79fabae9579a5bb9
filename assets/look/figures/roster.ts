/** Who and what has been drawn. Imports no drawing code, so that tables and the sandbox can read it. */

const FOLDERS = {
  role: 'role',
  weapon: 'weapon',
  wing: 'wing',
  mount: 'horse',
  circle: 'circle',
  monster: 'pet',
  boss: 'pet',
  pet: 'pet',
  npc: 'npc',
  fairy: 'fairy',
  skill: 'skill_effect',
  status: 'skill_effect',
} as const;

export type FigureKind = keyof typeof FOLDERS;

export interface RosterEntry {
  id: number;
  kind: FigureKind;
  /** The sheets' folder under "texture/action/", which is also the actor's resource type. */
  folder: (typeof FOLDERS)[FigureKind];
  name: string;
  /** From the ground to the top of a body standing on the map, in design pixels; 0 for what is worn or cast. */
  height: number;
}

type Line = readonly [id: number, name: string, height?: number];

const LINES = {
  // Odd ids are men, even ids women. The first pair is the plain dress, each further pair one skin.
  role: [
    [1001, '青云少侠', 120],
    [1002, '桃夭仙子', 125],
    [1011, '竹影听风', 120],
    [1012, '竹影听风', 115],
    [1021, '沧海踏浪', 120],
    [1022, '沧海踏浪', 120],
    [1031, '赤焰战神', 145],
    [1032, '赤焰战神', 145],
    [1041, '幽夜魔尊', 135],
    [1042, '幽夜魔尊', 135],
    [1051, '雪域灵狐', 130],
    [1052, '雪域灵狐', 130],
    [1061, '九天帝华', 135],
    [1062, '九天帝华', 135],
  ],
  monster: [
    [2001, '赤尾狐', 85],
    [2002, '青苔石怪', 90],
    [2003, '碧鳞蛇', 85],
    [2004, '斑斓虎', 80],
    [2005, '游魂', 105],
    [2006, '紫羽雕', 110],
    [2007, '苍狼', 75],
    [2008, '獠牙山猪', 65],
    [2009, '寒冰石怪', 105],
    [2010, '赤练蛇', 85],
    [2011, '黑风山贼', 120],
    [2012, '巡山小妖', 105],
  ],
  boss: [
    [2101, '九尾天狐', 150],
    [2102, '熔岩巨灵', 165],
    [2103, '血影魔君', 185],
    [2104, '金翅雷鹏', 170],
    [2105, '覆海蛟王', 150],
    [2106, '撼山蛮王', 185],
  ],
  mount: [
    [3001, '踏云灵鹿'],
    [3002, '凌霄仙鹤'],
    [3003, '啸月白虎'],
    [3004, '流云飞剑'],
    [3005, '赤焰麒麟'],
    [3006, '九霄火凤'],
  ],
  weapon: [
    [4001, '青锋剑'],
    [4002, '碧波扇'],
    [4003, '红缨枪'],
    [4004, '聚灵杖'],
    [4005, '偃月刀'],
    [4006, '赤霄剑'],
    [4007, '桃花扇'],
    [4008, '紫电戟'],
  ],
  wing: [
    [4101, '仙鹤之翼'],
    [4102, '幻月蝶翼'],
    [4103, '万剑之翼'],
    [4104, '翠羽灵翼'],
    [4105, '暗夜魔翼'],
    [4106, '凤凰之翼'],
  ],
  circle: [
    [4201, '太极法阵'],
    [4202, '玄冰法阵'],
    [4203, '青莲法阵'],
    [4204, '紫微法阵'],
  ],
  // Played once at the target's ground point; the last one at the attacker's.
  skill: [
    [5001, '剑气斩'],
    [5002, '天雷击'],
    [5003, '烈焰爆'],
    [5004, '回春术'],
    [5005, '寒冰刺'],
    [5006, '万剑诀'],
    [5007, '旋风破'],
    [5008, '毒雾'],
    [5009, '利爪'],
    [5010, '重击'],
    [5011, '赤焰斩'],
    [5012, '聚气'],
  ],
  status: [
    [5107, '无敌金身'],
    [5112, '玄冰盾'],
    [5113, '灵气盾'],
    [5114, '紫霄盾'],
    [5115, '减速'],
    [5116, '灼伤'],
    [5124, '莲花复生'],
  ],
  npc: [
    [6001, '白眉长老', 120],
    [6002, '灵儿', 115],
    [6003, '凌霜师姐', 120],
    [6004, '慧明禅师', 110],
    [6005, '钱掌柜', 125],
    [6006, '瑶池圣母', 125],
    [6007, '炼丹童子', 120],
    [6008, '镇关将军', 130],
    [6009, '无名游侠', 120],
    [6010, '狐仙阿绯', 130],
  ],
  pet: [
    [7001, '玉兔', 65],
    [7002, '小灵狐', 55],
    [7003, '小火凤', 60],
    [7004, '小青龙', 70],
    [7005, '竹熊', 50],
    [7006, '福气猪', 45],
    [7007, '虎宝', 45],
    [7008, '灯灵', 70],
  ],
  fairy: [
    [8001, '碧波仙灵', 65],
    [8002, '桃花仙灵', 65],
    [8003, '霜月仙灵', 65],
    [8004, '金羽仙灵', 65],
  ],
} as const satisfies Record<FigureKind, readonly Line[]>;

/** The ids of one kind. Drawings are keyed by them, so a line without a drawing does not compile. */
export type IdOf<Kind extends FigureKind> = (typeof LINES)[Kind][number][0];

export function rosterOf(kind: FigureKind): RosterEntry[] {
  const lines: readonly Line[] = LINES[kind];
  return lines.map(([id, name, height = 0]) => ({ id, kind, folder: FOLDERS[kind], name, height }));
}

export const ROSTER: readonly RosterEntry[] = (Object.keys(LINES) as FigureKind[]).flatMap(rosterOf);
