import type { DescriptorMember } from '#types/descriptor';
import { declaration, type Schema } from './mergeSchema';

/** Numbers by name, as an enumeration of TypeScript or a table holds them. */
type Numbers = Readonly<Record<string, number | string>>;

const LINE_WIDTH = 120;

const INTRODUCTION = `// One section for each feature, in the order of their ids. docs/servers.md says what holds for all messages. A table's
// rows lie in tables/, and the lists of values that comments name at the end of this file.`;

/**
 * One `.proto` file of the whole schema, as every compiler takes it: what a game server must speak.
 * `numbers` are enumerations of the client whose values travel in plain number fields, `remarks` comments at their members.
 */
export function printSchema(
  { descriptor, comments, fileOf }: Schema,
  numbers: Readonly<Record<string, Numbers>> = {},
  remarks: Readonly<Record<string, string>> = {},
): string {
  const { PCK, ...parts }: Record<string, DescriptorMember> = descriptor.nested.msg.nested;
  const ids = Object.entries(PCK.values ?? {}).toSorted(([, a], [, b]) => a - b);
  const sectionOf = (name: string) => fileOf.get(name) ?? '';
  const titleOf = (section: string) => section.split('/').at(-1);
  const titles = ids.flatMap(([id], at) => {
    const section = sectionOf(id);
    return at > 0 && section === sectionOf(ids[at - 1][0]) ? [] : [[id, titleOf(section)]];
  });

  const sections = new Map<string, string[]>(ids.map(([id]) => [sectionOf(id), []]));
  for (const [name, part] of Object.entries(parts)) {
    const section = sectionOf(name);
    sections.set(section, [...(sections.get(section) ?? []), member(name, part, comments)]);
  }
  const blocks = [...sections].flatMap(([section, members]) => [
    remark(`---- ${titleOf(section)} ----\n${comments.get(section) ?? ''}`.trim()).trim(),
    ...members,
  ]);
  const plain = Object.entries(numbers).map(([name, values]) => {
    // TypeScript's enumerations hold the way back too, from the number to the name.
    const members = Object.entries(values).filter(
      (member): member is [string, number] => typeof member[1] === 'number',
    );
    // The members of all enumerations share one scope.
    return enumeration(
      name,
      members.map(([member, value]) => [`${name}_${member}`, value]),
      remarks,
    );
  });
  if (plain.length > 0) plain.unshift(remark('---- lists of values ----\nWhat numbers in plain fields mean.').trim());
  const head = ['syntax = "proto3";\npackage msg;', INTRODUCTION, enumeration('PCK', ids, Object.fromEntries(titles))];
  return `${[...head, ...blocks, ...plain].join('\n\n')}\n`;
}

function member(name: string, { values, fields = {} }: DescriptorMember, comments: Schema['comments']): string {
  if (values) return enumeration(name, Object.entries(values));
  const lines = Object.entries(fields).map(
    ([field, type]) => `${remark(comments.get(`${name}.${field}`), '  ')}  ${declaration(field, type)};`,
  );
  return remark(comments.get(name)) + block(`message ${name}`, lines);
}

function enumeration(
  name: string,
  values: [name: string, value: number][],
  remarks: Readonly<Record<string, string>> = {},
): string {
  const members = values.toSorted(([, a], [, b]) => a - b);
  // An enumeration must begin with 0.
  if (members[0]?.[1] !== 0) members.unshift([`${name}_NONE`, 0]);
  const hasAliases = new Set(members.map(([, value]) => value)).size < members.length;
  return block(`enum ${name}`, [
    ...(hasAliases ? ['  option allow_alias = true;'] : []),
    ...members.map(([member, value]) => `${remark(remarks[member], '  ')}  ${member} = ${value};`),
  ]);
}

function block(head: string, lines: string[]): string {
  return lines.length > 0 ? `${head} {\n${lines.join('\n')}\n}` : `${head} {}`;
}

/** Lines that are too long are broken. */
function remark(text = '', indent = ''): string {
  const room = LINE_WIDTH - indent.length - '// '.length;
  const lines = text.replace(new RegExp(`(?=.{${room + 1}})(.{1,${room}}) `, 'g'), '$1\n');
  return text && `${lines.replace(/^/gm, `${indent}// `)}\n`;
}
