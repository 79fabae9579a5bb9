import type { Bindings, NodeProps } from '#engine/markup';
import { BigPage, Gap, Tabs } from '#kit';
import type { SubTabs } from '#s/m/boss/v/SubTabs';

const TABS_HEIGHT = 62;

/** A row of sub-tabs along the top, and a holder for each one's page. */
export function SubTabPages({ self, name, texts }: { self: Bindings<SubTabs>; name: string; texts: string[] }) {
  return (
    <node name={name}>
      {texts.map((_, index) => (
        <node name={`sub${index}`} node={self.cntArr[index]} />
      ))}
      <BigPage>
        <Tabs
          name="subTabs"
          texts={texts}
          chosen={-1}
          tabWidth={texts.length > 4 ? 124 : 152}
          gap={6}
          height={TABS_HEIGHT}
          refs={texts.map((_, index) => self.btn_tab[index])}
          onChange={self.tapped}
        />
      </BigPage>
    </node>
  );
}

/** The root of a sub-tab's page: a `BigPage` with 928 of height for its children and their gaps of 10. */
export function SubPage({ children, ...props }: Parameters<typeof BigPage>[0] & Pick<NodeProps, 'children'>) {
  return (
    <BigPage gap={10} {...props}>
      <Gap size={TABS_HEIGHT} />
      {children}
    </BigPage>
  );
}
