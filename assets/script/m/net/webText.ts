export type QueryValues = Record<string, string | number | boolean | null | undefined>;

/** The same fields with their values percent-encoded. `HtpReq.post` sends values as they are. */
export function encoded(values: QueryValues): QueryValues {
  return Object.fromEntries(
    // Half an emoji, as a length limit leaves it, cannot be encoded.
    Object.entries(values).map(([name, value]) => [name, encodeURIComponent(String(value).replace(/\p{Cs}/gu, ''))]),
  );
}

/** The record in a service's answer; none when it is no JSON record, such as a proxy's error page. */
export function parseAnswer<T extends object>(text: string): Partial<T> | undefined {
  try {
    const answer: unknown = JSON.parse(text);
    return typeof answer === 'object' && answer !== null ? answer : undefined;
  } catch {
    return undefined;
  }
}
