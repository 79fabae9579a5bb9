/*
 * Shows the course of the race as a bar with a sword as marker and a hidden head for bosses, whose
 * parts have names but no refs.
 */
import { art, Bar, Text, view } from '#kit';
import { YjPrgs } from '#s/m/sect/yjfx/v/race/YjPrgs';

/**
 * Bar, sword and label all follow from this: the sword starts at -300, and halfway along is 0.
 */
const LENGTH = 600;

export default view(YjPrgs, (self) => (
  <node name="YjPrgs">
    <Bar ref={self.pgr} tone="amber" size={[LENGTH, 26]}>
      <node name="head" node={self.bossTpl} active={false}>
        <sprite name="ring" src={art('head-ring')} size={[54, 54]} />
        <sprite name="head" size={[44, 44]} />
        <sprite name="SpriteState" y={26} scale={0.8} />
        <Text name="Label" role="count" fontSize={16} y={-38} />
      </node>
    </Bar>
    <sprite name="sword" node={self.sword} src="i/m/sect/yjfx/sword" scale={0.16} x={-LENGTH / 2} />
    <Text ref={self.disLab} name="whole" role="count" fontSize={17} align="right" x={LENGTH / 2} y={-24} />
  </node>
));
