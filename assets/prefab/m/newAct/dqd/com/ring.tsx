import { PrizeWheel } from '#prefab/m/newAct/zxsy/com/wheel';
import { WheelSlot } from '#prefab/m/newAct/zxsy/com/XYPTNd';

/** A wheel whose first slot is at the top. */
export function SlotRing({ count, radius, side }: { count: number; radius: number; side: number }) {
  const places = Array.from({ length: count }, (_, at) => (2 * Math.PI * at) / count);
  return (
    <PrizeWheel side={side}>
      {places.map((angle, at) => (
        <WheelSlot name={`slot${at}`} side={side} x={radius * Math.sin(angle)} y={radius * Math.cos(angle)} />
      ))}
    </PrizeWheel>
  );
}
