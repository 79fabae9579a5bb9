/*
 * Draws one selectable partner in the candidate list, wrapping the shared portrait with its owner,
 * selection and lock marks.
 */
import { art, COLOR, place, Text, tappable, use, view } from '#kit';
import { HeadBox } from '#s/m/sect/offRwd/v/HeadBox';
import { OHPItm } from '#s/m/sect/offRwd/v/OHPItm';
import Box from './HeadBox';

/**
 * Portrait, selection and lock are all centred at y 14, which leaves space for the portrait's
 * title: it reaches down to 14 - 60 - 12 = -58, inside the tile's edge at -64.
 */
export default view(OHPItm, (self) =>
  tappable(
    <node name="OHPItm" size={[112, 128]}>
      {place(Box, { y: 14, with: [use(HeadBox, { ref: self.box })] })}
      <Text ref={self.owner} role="count" fontSize={16} size={[100, 22]} y={-20} />
      <sprite name="selected" node={self.selected} src={art('cell-chosen')} size={[96, 96]} y={14}>
        <sprite src={art('check-mark')} scale={1.4} />
      </sprite>
      <node name="lock" node={self.lock} y={14}>
        <sprite src={art('white')} color={COLOR.veil} opacity={140} size={[84, 84]} />
        <sprite src={art('lock')} />
      </node>
    </node>,
    { onTap: self.onTap },
  ),
);
