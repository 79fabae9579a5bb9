/*
 * Lays out a full-screen red bag over a veil, with turning rays behind it. Two separate taps lead
 * to the component: wish and enter.
 */
import { art, Btn, COLOR, Rich, Text, tappable, turning, Veil, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MrRBag } from '#s/m/marry/v/tips/MrRBag';

/**
 * The words hang from their top edge at y 64, so longer text grows downwards towards the wish
 * area, whose top edge is at -34 + 40 = 6.
 */
export default view(MrRBag, (self) => (
  <node name="MrRBag">
    <Veil />
    <sprite name="rays" src={art('rays')} size={[900, 900]} color="#ffd28a" opacity={110} with={[turning(40)]} />
    <sprite name="bag" src="i/m/marry/red-bag" size={[540, 720]} />
    <Text role="title" fontSize={64} text="喜结连理" outline={[COLOR.redInk, 3]} y={276} />
    <Rich name="words" ref={self.text} role="light" width={480} lineHeight={34} anchor={[0.5, 1]} y={64} />
    {tappable(<node name="wish" node={self.btnWish} size={[260, 80]} y={-34} />, { onTap: self.wish })}
    <ItemRow node={self.items} side={92} gap={28} onDark y={-130} />
    <Btn name="enter" form="l" text="沾沾喜气" y={-276} onTap={self.enter} />
  </node>
));
