import type { DescriptorMember } from '#types/descriptor';
import { declaration, type Schema } from './mergeSchema';

/** One `.proto` file of the whole schema, as every compiler takes it: what a game server must speak. */
export function printSchema({ descriptor, comments }: Schema): string {
  const parts: Record<string, DescriptorMember> = descriptor.nested.msg.nested;
  const blocks = Object.entries(parts).map(([name, part]) => {
    if (part.values) {
      const members = Object.entries(part.values).sort(([, a], [, b]) => a - b);
      // An enumeration must begin with 0.
      if (members[0]?.[1] !== 0) members.unshift([`${name}_NONE`, 0]);
      return block(
        `enum ${name}`,
        members.map(([member, id]) => `  ${member} = ${id};`),
      );
    }
    const fields = Object.entries(part.fields ?? {}).map(
      ([field, type]) => `${remark(comments.get(`${name}.${field}`), '  ')}  ${declaration(field, type)};`,
    );
    return remark(comments.get(name)) + block(`message ${name}`, fields);
  });
  return `${['syntax = "proto3";\npackage msg;', ...blocks].join('\n\n')}\n`;
}

function block(head: string, lines: string[]): string {
  return lines.length > 0 ? `${head} {\n${lines.join('\n')}\n}` : `${head} {}`;
}

function remark(text = '', indent = ''): string {
  return text && `${text.replace(/^/gm, `${indent}// `)}\n`;
}
