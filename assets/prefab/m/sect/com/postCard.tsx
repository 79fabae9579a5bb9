/*
 * Lays out the holder of a post, for cards of different sizes. Text positions derive from the
 * head's `side`, so one number scales the block. `n_No` and `n_Have` are the vacant and filled
 * states.
 */
import type { Bindings } from '#engine/markup';
import { COLOR, Text, tappable } from '#kit';
import { Head } from '#prefab/com/widgets';
import type { PostCard } from '#s/m/sect/zongm/v/PostCard';

/**
 * `x` is the head's centre, `y` moves the whole block, and `room` is the width left for the text.
 */
type HolderProps = { self: Bindings<PostCard>; side: number; x: number; y: number; room: number; onDark?: boolean };

/** The head, with the name, fight value and state to its right. */
export function Holder({ self, side, x, y, room, onDark }: HolderProps) {
  // Text starts 8 past the head's right edge: side 96 at x -110 gives -54.
  const line = {
    role: onDark ? 'light' : 'body',
    align: 'left',
    x: x + side / 2 + 8,
    fontSize: onDark ? 23 : 18,
  } as const;
  // Line spacing: 32.64 for side 96, 23.12 for side 68.
  const step = side * 0.34;
  // The offline and online texts share the lowest line, so show one.
  return (
    <node y={y}>
      <Text name="n_No" node={self.n_No} role="heading" color={onDark ? COLOR.light : COLOR.caption} text="虚位以待" />
      <node name="n_Have" node={self.n_Have}>
        {tappable(<Head name="n_Head" ref={self.n_Head} side={side} x={x} />, { onTap: self.openCard })}
        <node name="vip" node={self.Vip} x={x} y={-side / 2 + 2} />
        <Text {...line} ref={self.Lb_Name} size={[room, step]} y={step} />
        <Text {...line} ref={self.Lb_FV} size={[room, step]} />
        <Text {...line} ref={self.Lb_offLine} color="#ab9495" y={-step} />
        <Text {...line} node={self.n_Online} color={onDark ? '#46ff69' : COLOR.green} text="在线" y={-step} />
      </node>
    </node>
  );
}
