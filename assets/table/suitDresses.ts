/** What the suits wear: the men's figures of the role's skins, each turned to colours of its own. A name says why. */
const bamboo = 1011;
const sea = 1021;
const war = 1031;
const night = 1041;
const snow = 1051;
const heaven = 1061;

/** Of a suit: the figure of its man, whose skin that is, and by how many degrees the colours turn. */
type Dress = readonly [id: number, of: number, turn: number];

export const SUIT_DRESSES = {
  XZ: { 太清: [1111, heaven, 180], 玉虚: [1121, snow, 240], 紫霄: [1131, heaven, 240] },
  RYXZ: { 如意: [1141, sea, 120], 长生: [1151, bamboo, 300], 无极: [1161, war, 180] },
  HD: { 迎春: [1171, bamboo, 180], 踏月: [1181, bamboo, 120], 贺岁: [1191, heaven, 300] },
  SZT: { 听竹: [1201, sea, 240], 观澜: [1211, bamboo, 60], 焚天: [1221, sea, 180] },
  YYT: { 幽冥: [1231, night, 300], 傲雪: [1241, snow, 300], 帝临: [1251, war, 300] },
} satisfies Record<string, Record<string, Dress>>;

type Gear = readonly [of: number, turn: number, tint?: string];

/** What is more than a dress in a suit, in the suit's colours. */
export const SUIT_GEAR: Record<string, readonly [mount: Gear, wings: Gear, weapon: Gear]> = {
  迎春: [
    [3001, 290],
    [4102, 40],
    [4002, 160],
  ],
  踏月: [
    [3001, 225],
    [4101, 40],
    [4001, 50],
  ],
  贺岁: [
    [3005, 310],
    [4106, 320],
    [4006, 320],
  ],
  听竹: [
    [3006, 90],
    [4106, 90],
    [4002, 315],
  ],
  观澜: [
    [3006, 190],
    [4106, 185],
    [4002, 45],
  ],
  焚天: [
    [3003, 0, '#ff9a60'],
    [4102, 90],
    [4002, 215],
  ],
  幽冥: [
    [3001, 190, '#7088d0'],
    [4105, 300],
    [4008, 300],
  ],
  傲雪: [
    [3002, 300],
    [4101, 285],
    [4001, 300],
  ],
  帝临: [
    [3005, 255],
    [4104, 90],
    [4007, 290],
  ],
};

export const EVERY_DRESS: [suit: string, dress: Dress][] = Object.values(SUIT_DRESSES).flatMap((suits) =>
  Object.entries(suits as Record<string, Dress>),
);
