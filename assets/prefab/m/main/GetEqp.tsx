import { art, COLOR, Text } from '#kit';
import { RING_PARTS } from '#s/com/item/wearRing';

const RADIUS = 190;

function slot(part: number) {
  const angle = (2 * Math.PI * (part - 1)) / RING_PARTS.length;
  const place = { x: Math.round(RADIUS * Math.sin(angle)), y: Math.round(RADIUS * Math.cos(angle)) };
  return (
    <sprite name={`equip${part}`} src={art('cell-0')} size={[80, 80]} {...place}>
      <sprite name="equipNode" size={[64, 64]} />
    </sprite>
  );
}

export default (
  <node y={-312}>
    <sprite name="SpriteBg" src={art('glow')} size={[760, 760]} color={COLOR.veil}>
      <sprite src={art('rays')} size={[420, 420]} color={COLOR.gold} opacity={170} />
    </sprite>
    {RING_PARTS.map(slot)}
    {/* The pieces fly past behind it. */}
    <Text name="words" role="title" text="焕然一新" zIndex={1} />
  </node>
);
