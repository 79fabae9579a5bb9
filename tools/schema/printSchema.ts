import type { DescriptorMember } from '#types/descriptor';
import { declaration, type Schema } from './mergeSchema';

/** Numbers by name, as an enumeration of TypeScript or a table holds them. */
type Numbers = Readonly<Record<string, number | string>>;

/**
 * One `.proto` file of the whole schema, as every compiler takes it: what a game server must speak.
 * `numbers` are enumerations of the client whose values travel in plain number fields, `remarks` comments at their members.
 */
export function printSchema(
  { descriptor, comments }: Schema,
  numbers: Readonly<Record<string, Numbers>> = {},
  remarks: Readonly<Record<string, string>> = {},
): string {
  const parts: Record<string, DescriptorMember> = descriptor.nested.msg.nested;
  const blocks = Object.entries(parts).map(([name, part]) => {
    if (part.values) return enumeration(name, Object.entries(part.values), Object.fromEntries(comments));
    const fields = Object.entries(part.fields ?? {}).map(
      ([field, type]) => `${remark(comments.get(`${name}.${field}`), '  ')}  ${declaration(field, type)};`,
    );
    return remark(comments.get(name)) + block(`message ${name}`, fields);
  });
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
  return `${['syntax = "proto3";\npackage msg;', ...blocks, ...plain].join('\n\n')}\n`;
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

function remark(text = '', indent = ''): string {
  return text && `${text.replace(/^/gm, `${indent}// `)}\n`;
}
