import { BigPage, Tabs, view } from '#kit';
import { FyClMn } from '#s/m/fairy/v/merged/FyClMn';

const PAGES = ['合体', '装备', '强化', '镶嵌'];

export default view(FyClMn, (self) => (
  <node name="FyClMn">
    {PAGES.map((_, at) => (
      <node name={`page${at + 1}`} node={self.holders[at]} />
    ))}
    <BigPage name="choice">
      <Tabs
        name="pages"
        texts={PAGES}
        tabWidth={154}
        refs={PAGES.map((_, at) => self.toggles[at])}
        onChange={self.onTog}
      />
    </BigPage>
  </node>
));
