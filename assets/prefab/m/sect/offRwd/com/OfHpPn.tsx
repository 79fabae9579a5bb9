/*
 * Draws one place in the row of chosen partners, which can be empty, filled or locked with a
 * countdown.
 */
import { art, place, Text, tappable, use, view } from '#kit';
import { HeadBox } from '#s/m/sect/offRwd/v/HeadBox';
import { OfHpPn } from '#s/m/sect/offRwd/v/OfHpPn';
import Box from './HeadBox';

/**
 * The three states overlap at y 14, so the controller must hide those that do not apply. The tap
 * covers the whole slot whatever its state, leaving `onTap` to sort them out.
 */
export default view(OfHpPn, (self) =>
  tappable(
    <node name="OfHpPn" size={[112, 124]}>
      <sprite name="empty" node={self.empty} src={art('cell-0')} size={[92, 92]} y={14}>
        <sprite src={art('round-plus')} opacity={170} />
      </sprite>
      {place(Box, { y: 14, with: [use(HeadBox, { ref: self.box })] })}
      <node name="lock" node={self.lock} y={14}>
        <sprite src={art('lock')} />
        <Text ref={self.countdown} role="count" fontSize={17} y={-32} />
      </node>
    </node>,
    { onTap: self.onTap },
  ),
);
