/** The abbreviations in the keys of the actor sheet index. A long mark comes before the short one that it holds. */
const ABBREVIATIONS = [
  ['!', 'action_'],
  ['[@', '/fairy'],
  ['[#', '/horse'],
  ['[$', '/npc'],
  ['[%', '/pet'],
  ['[^', '/role'],
  ['[&', '/skill_effect'],
  ['[*', '/start'],
  ['[(', '/weapon'],
  ['[)', '/wing'],
  ['@', 'fairy/'],
  ['#', 'horse/'],
  ['$', 'npc/'],
  ['%', 'pet/'],
  ['^', 'role/'],
  ['&', 'skill_effect/'],
  ['*', 'start/'],
  ['(', 'weapon/'],
  [')', 'wing/'],
] as const;

export const spMark: readonly string[] = ABBREVIATIONS.map(([mark]) => mark);
export const spRepl: readonly string[] = ABBREVIATIONS.map(([, replacement]) => replacement);
