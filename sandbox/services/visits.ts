import type { Feature, Query, Visit } from '#sandbox/feature';

/** Every state that the features have declared, in their order: the veteran first. */
export function visitsOf(features: readonly Feature[]): Visit[] {
  return features.flatMap(({ visits = [], timetables = [] }) => [
    ...visits,
    ...timetables.flatMap((timetable) => timetable.visits),
  ]);
}

/** The page's address. A visit that names no player has one of its own, whom no other visit has changed. */
export function addressOf(query: Query): string {
  const fields = Object.entries(query).map(([key, value]) => [key, String(value)]);
  const player = fields.flat().join('-').replace(/\W+/g, '-');
  return `/?${new URLSearchParams({ ...Object.fromEntries(fields), player: String(query.player ?? player) })}`;
}

export const escaped = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** A page of the sandbox's own, for developers. */
export function plainPage(title: string, body: string): string {
  return `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Vaelor: ${title.toLowerCase()}</title>
<style>body { font: 16px/1.9 system-ui; max-width: 72em; margin: 2em auto; padding: 0 1em } code { color: #666 }
td, th { text-align: left; vertical-align: top; padding: 0 1em 0.5em 0 }</style>
<h1>${title}</h1>
${body}
`;
}

export function visitsPage(visits: readonly Visit[]): string {
  const rows = visits.map(({ title, query }) => {
    const words = Object.entries(query).map(([key, value]) => `${key}=${value}`);
    return `<li><a href="${escaped(addressOf(query))}">${escaped(title)}</a> <code>${escaped(words.join(' '))}</code>`;
  });
  const hint = 'Each link has a player of its own, whose progress lasts until the sandbox stops.';
  return plainPage('Visits', `<p>${hint}\n<ul>\n${rows.join('\n')}\n</ul>`);
}
