export const DEFAULT_PLAYER = 'guest';

/** Under this path lie the web service, the platform host, the report endpoint and the game server of one player. */
export function playerPath(name: string): string {
  return `/as/${encodeURIComponent(name)}`;
}

/** The query of the hosting page. */
export function pageQuery(): URLSearchParams {
  return new URLSearchParams(location.search);
}

/** Who plays in this page: `?player=`. */
export function playerName(): string {
  return pageQuery().get('player') || DEFAULT_PLAYER;
}

/** By which a mini-game platform knows a player in his payments. */
export function openIdOf(name: string): string {
  return `open-${name}`;
}
