/** Who and what has been drawn. Imports no drawing code, so that tables and the sandbox can read it. */

const FOLDERS = {
  role: 'role',
  combatant: 'role',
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
  footprint: 'skill_effect',
  treasure: 'trump',
  soul: 'soul',
  wingman: 'wingman',
  warSoul: 'marssoul',
  childLight: 'childflash',
  kingSuit: 'taoism',
  kingWing: 'wing',
  warMount: 'horse',
  fierceBeast: 'beast',
  dragon: 'dragon',
  petForm: 'pet',
  heavenlyFairy: 'pet',
  mergedFairy: 'pet',
  fairyChild: 'pet',
  warGod: 'pet',
  hero: 'pet',
  companion: 'pet',
  alienBeast: 'pet',
  illusionBeast: 'pet',
  mecha: 'pet',
  transformation: 'pet',
  goddess: 'npc',
  thing: 'npc',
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
  // What everybody looks like in the divine domain's dungeons.
  combatant: [
    [1091, '神域战士', 120],
    [1092, '神域战士', 120],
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
    [2107, '镇海玄武', 130],
    [2108, '千年树妖', 170],
    [2109, '幽冥蛛后', 140],
    [2110, '九首相柳', 170],
    [2111, '黄泉判官', 185],
    [2112, '混沌魔眼', 170],
    [2113, '赤甲蝎王', 125],
    [2114, '灭世魔神', 210],
    [2115, '护宗麒麟', 120],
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
    [5101, '捕灵'],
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
    [7009, '小玄龟', 35],
    [7010, '梅花鹿', 45],
    [7011, '雪狼崽', 50],
    [7012, '小青鸾', 60],
    [7013, '石灵', 50],
    [7014, '招财猫', 50],
    [7015, '小麒麟', 55],
  ],
  fairy: [
    [8001, '碧波仙灵', 65],
    [8002, '桃花仙灵', 65],
    [8003, '霜月仙灵', 65],
    [8004, '金羽仙灵', 65],
  ],
  // The second and third form of each pet; see `formsOf`.
  petForm: [
    [7101, '捣药玉兔', 70],
    [7102, '碧霄灵狐', 65],
    [7103, '流焰火凤', 70],
    [7104, '行雨青龙', 85],
    [7105, '翠竹熊侠', 70],
    [7106, '纳福金猪', 65],
    [7107, '啸风虎', 65],
    [7108, '莲灯灵', 80],
    [7109, '碧甲玄龟', 55],
    [7110, '灵芝鹿', 70],
    [7111, '踏雪狼', 65],
    [7112, '凌波青鸾', 70],
    [7113, '碧玉石灵', 70],
    [7114, '进宝猫', 65],
    [7115, '踏云麒麟', 65],
    [7201, '广寒月兔', 90],
    [7202, '九尾仙狐', 85],
    [7203, '涅槃神凤', 100],
    [7204, '苍穹龙君', 80],
    [7205, '太极熊尊', 80],
    [7206, '鸿运金猪', 80],
    [7207, '镇岳白虎', 90],
    [7208, '长明灯仙', 105],
    [7209, '负山神龟', 75],
    [7210, '九色神鹿', 85],
    [7211, '啸月天狼', 90],
    [7212, '瑶池神鸾', 95],
    [7213, '补天神石', 95],
    [7214, '金玉猫仙', 80],
    [7215, '瑞世麒麟', 95],
  ],
  // These fight, and are of rising grade. The small ones of the kind `fairy` only float beside somebody.
  heavenlyFairy: [
    [8101, '碧波仙子', 130],
    [8102, '桃花仙子', 130],
    [8103, '霜月仙子', 130],
    [8104, '金羽仙子', 140],
    [8105, '青莲仙子', 130],
    [8106, '紫霞仙子', 140],
    [8107, '丹枫仙子', 145],
    [8108, '星河仙子', 145],
  ],
  mergedFairy: [
    [8151, '九天玄女', 160],
    [8152, '太阴元君', 160],
  ],
  // Odd ids are boys; the second pair is the skin of the first.
  fairyChild: [
    [8201, '金童', 90],
    [8202, '玉女', 85],
    [8211, '火云童子', 90],
    [8212, '锦鲤仙童', 100],
  ],
  // They also have the riding sheets, for the war mounts.
  warGod: [
    [8301, '巨灵战神', 150],
    [8302, '雷霆战神', 165],
    [8303, '六臂天王', 170],
  ],
  warMount: [
    [3101, '玄甲战犀'],
    [3102, '金鬃狻猊'],
  ],
  // Each has a card, "i/m/hero/yx_<id>".
  hero: [
    [8401, '燕惊鸿', 125],
    [8402, '苏晚晴', 125],
    [8403, '铁无双', 110],
    [8404, '洛青衣', 125],
    [8405, '醉道人', 125],
    [8406, '花弄影', 115],
    [8407, '岳擎天', 145],
    [8408, '白无瑕', 125],
    [8409, '夜长歌', 125],
  ],
  // The spirit companions: metal, wood, water, fire, earth. The spirit weapon of each is "e/role/ghost/<id>".
  companion: [
    [8501, '金灵·白藏', 145],
    [8502, '木灵·青阳', 145],
    [8503, '水灵·玄英', 140],
    [8504, '火灵·朱明', 145],
    [8505, '土灵·厚坤', 145],
  ],
  // Of the escort, by quality. Not actors: each is the one sheet "e/shenNv/<id>".
  goddess: [
    [8601, '采薇神女'],
    [8602, '凌波神女'],
    [8603, '紫烟神女'],
    [8604, '朝霞神女'],
    [8605, '九凤神女'],
  ],
  // Each shows up behind its role, roars and fades, within the one round of its sheet.
  fierceBeast: [
    [7501, '长右'],
    [7502, '犀渠'],
    [7503, '化蛇'],
    [7504, '天狗'],
    [7505, '龙鲤'],
  ],
  alienBeast: [
    [7601, '狰', 100],
    [7602, '蛊雕', 115],
    [7603, '夔牛', 85],
    [7604, '鸣蛇', 135],
  ],
  illusionBeast: [
    [7701, '幻月鹿', 80],
    [7702, '幻焰狮', 75],
    [7703, '幻海鲲', 100],
    [7704, '幻霜狼', 75],
    [7705, '幻梦狐', 90],
    [7706, '幻星凰', 105],
  ],
  // The second is the skin of the first.
  dragon: [
    [50001, '苍穹神龙'],
    [50002, '五爪金龙'],
  ],
  mecha: [
    [1701, '机甲小宝', 95],
    [1702, '玄铁力士', 130],
    [1703, '天工神将', 170],
  ],
  transformation: [[1341, '天蓬元帅', 170]],
  treasure: [
    [4301, '紫金葫芦'],
    [4302, '镇魂钟'],
    [4303, '玲珑宝塔'],
    [4304, '乾坤宝鼎'],
  ],
  soul: [
    [4401, '青焰兽灵'],
    [4402, '赤焰兽灵'],
  ],
  wingman: [
    [4501, '巡天木鸢'],
    [4502, '鎏金飞梭'],
  ],
  // An id is a base and the digit of a stage: these are the stages 1 and 2 of the base "460", the next of "470".
  warSoul: [
    [4601, '剑魄'],
    [4602, '焚天战魂'],
    [4603, '星穹战魂'],
  ],
  childLight: [
    [4701, '萤火灵光'],
    [4702, '莲华灵光'],
    [4703, '紫霄灵光'],
  ],
  kingSuit: [
    [4801, '星辰王装'],
    [4802, '皓月王装'],
    [4803, '骄阳王装'],
  ],
  kingWing: [
    [4111, '星辰王翼'],
    [4112, '皓月王翼'],
    [4113, '骄阳王翼'],
  ],
  // Loops under a mount; "e/grade/ui_<id>" is one step of it, played once.
  footprint: [
    [5401, '步步生莲'],
    [5402, '踏雪凝霜'],
    [5403, '烈焰足迹'],
    [5404, '紫电星痕'],
  ],
  // They stand on maps, and do nothing else.
  thing: [
    [6101, '铜宝箱', 40],
    [6102, '银宝箱', 45],
    [6103, '金宝箱', 55],
    [6104, '灵草', 55],
    [6105, '矿石', 45],
    [6106, '灵晶', 75],
    [6107, '神像', 160],
    [6108, '陷阱', 30],
    [6109, '封印', 95],
    [6110, '传送门', 150],
  ],
} as const satisfies Record<FigureKind, readonly Line[]>;

/** The ids of one kind. Drawings are keyed by them, so a line without a drawing does not compile. */
export type IdOf<Kind extends FigureKind> = (typeof LINES)[Kind][number][0];

export function rosterOf(kind: FigureKind): RosterEntry[] {
  const lines: readonly Line[] = LINES[kind];
  return lines.map(([id, name, height = 0]) => ({ id, kind, folder: FOLDERS[kind], name, height }));
}

export const ROSTER: readonly RosterEntry[] = (Object.keys(LINES) as FigureKind[]).flatMap(rosterOf);

/** The figures of a pet's three forms, given the first. */
export const formsOf = (pet: number): [number, number, number] => [pet, pet + 100, pet + 200];
