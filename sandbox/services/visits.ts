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

const escaped = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

export function visitsPage(visits: readonly Visit[]): string {
  const rows = visits.map(({ title, query }) => {
    const words = Object.entries(query).map(([key, value]) => `${key}=${value}`);
    return `<li><a href="${escaped(addressOf(query))}">${escaped(title)}</a> <code>${escaped(words.join(' '))}</code>`;
  });
  return `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Vaelor: visits</title>
<style>body { font: 16px/1.9 system-ui; max-width: 52em; margin: 2em auto; padding: 0 1em } code { color: #666 }</style>
<h1>Visits</h1>
<p>Each link has a player of its own, whose progress lasts until the sandbox stops.
<ul>
${rows.join('\n')}
</ul>
`;
}
