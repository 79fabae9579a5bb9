import { type Children, intrinsics, type Element as LayoutElement } from './elements';

type Intrinsics = typeof intrinsics;

export function jsx(type: keyof Intrinsics | ((props: never) => LayoutElement), props: object): LayoutElement {
  return (typeof type === 'string' ? intrinsics[type] : type)(props as never);
}

export { jsx as jsxs, jsx as jsxDEV };

/** `<>...</>` gives its children to the element around it. It cannot be the root of a layout. */
export function Fragment({ children }: { children?: Children }): Children {
  return children;
}

export declare namespace JSX {
  type Element = LayoutElement;
  type IntrinsicElements = { [Tag in keyof Intrinsics]: Parameters<Intrinsics[Tag]>[0] };
  interface ElementChildrenAttribute {
    children: unknown;
  }
}
