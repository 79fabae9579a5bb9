/*
 * Presents the dragon in a popup, standing before slowly turning rays, with a clock plate and one
 * action button.
 */
import { art, Btn, COLOR, Picture, Plate, Text, turning, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Dot } from '#prefab/m/redDot/RedDot';
import { DragCm } from '#s/m/dragon/v/advent/DragCm';
import { RId } from '#s/m/redDot/RId';
import { Figure } from './parts';

/**
 * The button's caption is bound to `self.verb`, so the component sets the wording while the
 * handler stays `onActive`. Its red dot follows RId.SLLH.
 */
export default view(DragCm, (self) => (
  <Popup self={self} name="DragCm" size={[650, 690]} title="神龙降临" gap={16}>
    <Picture src="i/m/dragon/sky" size={[590, 480]}>
      <sprite src={art('rays')} size={[460, 460]} color={COLOR.gold} opacity={170} with={[turning(24)]} />
      <Figure node={self.aniContent} y={-150} scale={1.1} />
      <Plate solid node={self.clock} size={[300, 48]} y={-200}>
        <Text name="time" ref={self.time} role="count" fontSize={26} color={COLOR.gold} />
      </Plate>
    </Picture>
    <Btn name="btnActive" form="l" label={{ ref: self.verb }} onTap={self.onActive}>
      <Dot id={RId.SLLH} x={108} y={24} />
    </Btn>
  </Popup>
));
