/*
 * Draws the hero banner and binds its avatar, level, name, star row, grade and help button to
 * HroTop. Banner is used as a function by pages that lay their own children on the picture, and
 * the default export is the same banner without children.
 */
import type { Children } from '#engine/markup';
import { art, Picture, Plate, RoundBtn, Row, Text, view } from '#kit';
import { Edge, Stand } from '#prefab/com/skinParts';
import { HroTop } from '#s/m/hero/v/HroTop';

/**
 * Sets the height of both the picture and the Edge inside it; the offsets below assume the two
 * stay equal.
 */
export const BANNER = 440;

/** The viewed hero on his stage. Children lie on it. */
export function Banner({ children }: { children?: Children }) {
  return view(HroTop, (self) => (
    <Picture src="i/m/hero/top" height={BANNER}>
      <Stand y={-128}>
        <node name="nAvatar" node={self.nAvatar} scale={1.2} />
      </Stand>
      <Edge side="top" height={BANNER}>
        <Plate solid size={[300, 48]} y={186}>
          <Row height={48} gap={12}>
            <Text name="tLevel" ref={self.tLevel} role="count" fontSize={23} />
            <Text name="tName" ref={self.tName} role="title" fontSize={32} />
          </Row>
        </Plate>
        <Row name="nStar" node={self.nStar} gap={4} y={144}>
          <sprite src="i/com/b/star-0" size={[30, 30]} />
        </Row>
        <sprite src={art('board-red')} size={[44, 92]} x={-282} y={160}>
          <Text name="tGrade" ref={self.tGrade} role="light" fontFamily="serif" fontSize={22} lineHeight={26} />
        </sprite>
        <RoundBtn kind="help" name="bHelp" x={286} y={182} onTap={self.onHelp} />
      </Edge>
      {children}
    </Picture>
  ));
}

/**
 * With no children passed, the picture ends after its own Edge.
 */
export default <Banner />;
