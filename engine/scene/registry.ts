import { Component, type ComponentClass } from './Component';

const classes = new Map<string, ComponentClass>();
const names = new Map<unknown, string>();

/** Makes component classes known by name, for prefabs and look-ups. Values of any other kind are passed over. */
export function registerComponents(exported: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(exported)) {
    if (typeof value !== 'function' || !(value.prototype instanceof Component)) continue;
    classes.set(name, value as ComponentClass);
    names.set(value, name);
  }
}

export function componentClass(name: string): ComponentClass | undefined {
  return classes.get(name);
}

/** The registered name, which survives minifying; for a class that nobody registered, the name in the source. */
export function componentName(type: { readonly name: string }): string {
  return names.get(type) ?? type.name;
}
