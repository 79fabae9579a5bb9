// Each template is filled in one pass: a value such as a player's name may itself hold "{1}", "%s" or "$&".

/** Fills "{0}", "{1}" ... from the list. A placeholder without a value stays. */
export function StringFormatArray(template: string, values: readonly unknown[]): string {
  return template.replace(/\{(\d+)\}/g, (placeholder, index) => String(values[index] ?? placeholder));
}

export function StringFormat(template: string, ...values: unknown[]): string {
  return StringFormatArray(template, values);
}

/** Fills "%s" (as text) and "%d" (as a number) in order. */
export function percentFormat(template: string, ...values: unknown[]): string {
  let next = 0;
  return template.replace(/%[sd]/g, (placeholder) => {
    if (next >= values.length) return placeholder;
    const value = values[next++];
    return String(placeholder === '%d' ? Number(value) : (value ?? ''));
  });
}
