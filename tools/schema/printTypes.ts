import { type DescriptorField, replyTo } from '#types/descriptor';
import type { Schema } from './mergeSchema';

const NOT_NUMBERS: Record<string, string> = { string: 'string', bool: 'boolean', bytes: 'Uint8Array' };

/** The TypeScript module that describes every message in the form in which it is received. */
export function printTypes({ descriptor, comments }: Schema): string {
  const members = descriptor.nested.msg.nested;
  const isMessage = (name: string) => members[name]?.fields !== undefined;
  const messages = Object.keys(members).filter(isMessage);
  const ids = Object.keys(members.PCK.values);

  const comment = (name: string, indent = '') => {
    const text = comments.get(name)?.replaceAll('\n', ' ').replaceAll('*/', '* /');
    return text ? [`${indent}/** ${text} */`] : [];
  };
  const typeOf = ({ type, rule, keyType, options }: DescriptorField) => {
    const element = isMessage(type) ? type : (NOT_NUMBERS[type] ?? 'number');
    if (keyType) return `{ [key: string]: ${element} }`;
    if (rule) return `${element}[]`;
    return isMessage(type) || options ? `${element} | null` : element;
  };

  return [
    '// Written by `npm run gen` from assets/proto.',
    ...messages.flatMap((name) => [
      ...comment(name),
      `export interface ${name} {`,
      ...Object.entries(members[name].fields ?? {}).flatMap(([field, form]) => [
        ...comment(`${name}.${field}`, '  '),
        `  ${field}: ${typeOf(form)};`,
      ]),
      '}',
    ]),
    '/** Every message type by name. */',
    'export interface Messages {',
    ...messages.map((name) => `  ${name}: ${name};`),
    '}',
    '/** The message type of every member of `PCK`. */',
    'export interface MessagesById {',
    ...ids.map((member) => `  ${member}: ${member.slice(0, -'_ID'.length)};`),
    '}',
    '/** What answers a request, by the member of the request. */',
    'export interface Replies {',
    ...ids.flatMap((member) => {
      const reply = replyTo(member);
      return reply !== member && ids.includes(reply) ? `  ${member}: ${reply.slice(0, -'_ID'.length)};` : [];
    }),
    '}',
    '',
  ].join('\n');
}
