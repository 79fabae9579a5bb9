import type { MedalTone } from '#look/interface/parts/medallions';
import { glyph } from './icon';
import type { NamedIcon } from './items.list';
import { talisman } from './things/goods.list';
import { flame } from './things/riches.list';

/** Stored as "i/m/sklIcn/sklIcn/<id>" (80 px). */
export const SKILL_ICONS = {
  slash: { id: 1, name: '斩击', tone: 'teal', icon: glyph('saber-slash', 'silver', 'gold') },
  swordRain: { id: 2, name: '万剑归宗', tone: 'blue', icon: glyph('sword-array', 'white') },
  fireball: { id: 3, name: '烈焰咒', tone: 'red', icon: flame('amber', 'white') },
  frost: { id: 4, name: '玄冰诀', tone: 'blue', icon: glyph('snowflake-2', 'white', 'blue') },
  thunder: { id: 5, name: '九天雷', tone: 'purple', icon: glyph('focused-lightning', 'amber', 'white') },
  gale: { id: 6, name: '罡风', tone: 'teal', icon: glyph('tornado', 'white', 'jade') },
  wave: { id: 7, name: '沧浪', tone: 'blue', icon: glyph('big-wave', 'white', 'blue') },
  meteor: { id: 8, name: '陨星', tone: 'purple', icon: glyph('burning-meteor', 'amber', 'red') },
  poison: { id: 9, name: '蚀骨雾', tone: 'purple', icon: glyph('poison-cloud', 'green', 'purple') },
  heal: { id: 10, name: '回春术', tone: 'green', icon: glyph('lotus', 'pink', 'white') },
  shield: { id: 11, name: '金钟罩', tone: 'amber', icon: glyph('bell-shield', 'gold', 'amber') },
  palm: { id: 12, name: '摧山掌', tone: 'red', icon: glyph('magic-palm', 'gold', 'amber') },
  claw: { id: 13, name: '裂爪', tone: 'red', icon: glyph('claw-slashes', 'white', 'red') },
  dragon: { id: 14, name: '龙吟', tone: 'teal', icon: glyph('dragon-spiral', 'gold', 'jade') },
  calm: { id: 15, name: '凝神', tone: 'blue', icon: glyph('meditation', 'paper', 'gold') },
  stun: { id: 16, name: '定身咒', tone: 'pink', icon: talisman('amber', 'red') },
} satisfies Record<string, NamedIcon & { tone: MedalTone }>;
