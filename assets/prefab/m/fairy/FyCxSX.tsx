import { art, DialogPage, Picture, place, Row, Tabs, view } from '#kit';
import { gPName } from '#m/uts/gameTexts';
import { Tree } from '#prefab/com/foldTree';
import { ThreeIntoOne } from '#prefab/com/triad';
import { PARTS } from '#s/com/equip/kinds';
import { EquipType } from '#s/m/bag/itemKinds';
import { FyCxSX } from '#s/m/fairy/v/gear/FyCxSX';

export default view(
  FyCxSX,
  (self) => {
    const parts = (
      <Tabs
        name="parts"
        texts={PARTS.map((part) => gPName(part, EquipType.Partner))}
        tabWidth={102}
        gap={4}
        refs={PARTS.map((_, at) => self.partButtons[at])}
        onChange={self.onPart}
      />
    );
    const marked = parts.children.map((tab, at) =>
      place(tab, { children: <sprite node={self.marks[at]} src={art('arrow-up')} x={38} y={18} /> }),
    );
    return (
      <DialogPage name="FyCxSX" size={[700, 900]} gap={8}>
        {{ ...parts, children: marked }}
        <Row gap={4}>
          <Tree ref={self.tree} size={[212, 760]} />
          <Picture src="i/m/fairy/top_stars" size={[424, 760]}>
            <ThreeIntoOne ref={self.triad} y={10} />
          </Picture>
        </Row>
      </DialogPage>
    );
  },
  { title: '装备升星' },
);
