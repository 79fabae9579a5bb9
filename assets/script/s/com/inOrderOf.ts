/**
 * The rows in the order in which they are shown already, with new ones behind them. For lists that sell: when what was just
 * bought sinks to the end, the next one's price comes up under the finger.
 */
export function inOrderOf<Row>(shown: readonly Row[], rows: readonly Row[], idOf: (row: Row) => unknown): Row[] {
  const places = new Map(shown.map((row, at) => [idOf(row), at]));
  const placeOf = (row: Row) => places.get(idOf(row)) ?? places.size;
  return rows.toSorted((a, b) => placeOf(a) - placeOf(b));
}
