import { view } from '#kit';
import { DUNGEON_PAGES } from '#s/m/fuBen/pages';
import { FuBen } from '#s/m/fuBen/v/FuBen';

export default view(
  FuBen,
  (self) => (
    <node name="FuBen">
      {DUNGEON_PAGES.map(({ opensWith }, tab) => (
        <node name={`page${opensWith}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: DUNGEON_PAGES.map(({ name }) => name).join() },
);
