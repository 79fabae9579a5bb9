/** A role's dresses by the ids of their men, and which of them each suit wears; its name says why. */
const [bamboo, sea, war, night, snow, heaven] = [1011, 1021, 1031, 1041, 1051, 1061];

export const SUIT_DRESSES = {
  XZ: { 太清: heaven, 玉虚: snow, 紫霄: night },
  RYXZ: { 如意: sea, 长生: bamboo, 无极: war },
  HD: { 迎春: bamboo, 踏月: snow, 贺岁: war },
  SZT: { 听竹: bamboo, 观澜: sea, 焚天: war },
  YYT: { 幽冥: night, 傲雪: snow, 帝临: heaven },
};
