/*
 * Lays out the page for raising the stars of beast equipment: tabs for the parts, a folding tree
 * at the left and the three-into-one bench at the right, bound to `BeaUps`.
 */
import { BIG, BigPage, Picture, Tabs, view } from '#kit';
import { Tree } from '#prefab/com/foldTree';
import { ThreeIntoOne } from '#prefab/com/triad';
import { BEAST_PARTS } from '#s/m/role/beast/kinds';
import { BeaUps } from '#s/m/role/beast/v/BeaUps';

/**
 * Shared by the bench, the tree and the picture, so they stay equally high.
 */
const HEIGHT = 930;

/**
 * Parts count from 1 but `partButtons` from 0, so part 1 takes button 0.
 */
export default view(
  BeaUps,
  (self) => (
    <BigPage grows="bench">
      <Tabs
        name="parts"
        texts={BEAST_PARTS.map(() => '')}
        tabWidth={126}
        gap={5}
        refs={BEAST_PARTS.map((part) => self.partButtons[part - 1])}
        onChange={self.onPart}
      />
      <node name="bench" size={[BIG.width, HEIGHT]}>
        <Tree ref={self.tree} size={[212, HEIGHT]} pin={{ left: 0, top: 0, bottom: 0 }} />
        <Picture src="i/m/role/beast/top-star" size={[432, HEIGHT]} pin={{ right: 0, top: 0, bottom: 0 }}>
          <ThreeIntoOne ref={self.triad} y={10} />
        </Picture>
      </node>
    </BigPage>
  ),
  { BtnStrs: '装备升星' },
);
