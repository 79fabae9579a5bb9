/*
 * Lays out a one-line notice strip at the top edge of the screen for `SysNot`, with a text cut to
 * the strip.
 */
import { Mask } from '#engine';
import { art, COLOR, use, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { edge } from '#prefab/m/main/parts';
import { SysNot } from '#s/m/newCht/v/marquee/SysNot';

/**
 * The horn's plate comes after the text, so a text that moves left passes beneath it and is out of
 * sight there.
 */
export default view(SysNot, (self) => (
  <node name="SysNot" with={[edge('top')]}>
    <node name="Bg" node={self.Bg} size={[720, 26]} y={505} with={[use(Mask)]}>
      <sprite src={art('white')} color={COLOR.veil} opacity={210} pin="parent" />
      <LinkText name="Rich" ref={self.Rich} role="light" fontSize={20} align="left" />
      <sprite src={art('white')} color={COLOR.veil} size={[44, 26]} pin={{ left: 0 }}>
        <sprite src="i/com/fn/horn" size={[26, 26]} />
        <node name="AniNode" node={self.AniNode} scale={0.65} />
      </sprite>
    </node>
  </node>
));
