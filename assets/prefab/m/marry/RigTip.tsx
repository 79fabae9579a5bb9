/*
 * Lays out a popup about a ring: its picture with name, level and power, then attributes, a block
 * of skill text and one button.
 */
import { Btn, Card, COLOR, Heading, Picture, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { Power } from '#prefab/com/widgets';
import { Treasure } from '#prefab/m/marry/com/pieces';
import { RigTip } from '#s/m/marry/v/tips/RigTip';

/**
 * The skills are a single text, so the component has to supply all lines as one string. The
 * button's caption is bound as well, which makes the text given here just a starting value.
 */
export default view(RigTip, (self) => (
  <Popup self={self} name="RigTip" size={[620, 900]} title="缘戒">
    <Picture src="i/m/marry/ring" size={[560, 340]}>
      <Treasure node={self.ani} y={10} scale={0.72} />
      <Text name="name" ref={self.ringName} role="title" fontSize={36} y={134} />
      <Text name="level" ref={self.level} role="light" outline={[COLOR.ink, 2.4]} y={-88} />
      <Power ref={self.power} y={-132} />
    </Picture>
    <Attrs ref={self.attrs} width={560} />
    <Card deep size={[560, 290]}>
      <Heading text="缘戒技能" line={160} y={120} />
      <Text name="skills" ref={self.skills} color={COLOR.greenInk} lineHeight={29} fontSize={21} y={-18} />
    </Card>
    <Btn name="go" node={self.btnGo} label={{ ref: self.goText }} text="前往结缘" onTap={self.go} />
  </Popup>
));
