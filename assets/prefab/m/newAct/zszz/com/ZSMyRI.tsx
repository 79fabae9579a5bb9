/*
 * Shows one battle report: result, rival, time, points, and buttons to replay or share it.
 */
import { Btn, Card, Text, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { ZSMyRI } from '#s/m/newAct/zszz/v/knock/ZSMyRI';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import { player } from './matchRow';

const rival = player(-1, 270);

/**
 * The buttons are 74 wide with middles at 188 and 270, which leaves 8 between them. Both are tied
 * as nodes, so self can hide either.
 */
export default view(ZSMyRI, (self) => (
  <Card name="ZSMyRI" size={[632, 96]}>
    <sprite ref={self.result} size={[54, 54]} x={-272} />
    {part(rival, ZSTopIt, self.rival, { x: -104 })}
    <Text ref={self.when} fontSize={20} size={[114, 28]} x={88} y={14} />
    <Text ref={self.points} role="number" size={[114, 28]} x={88} y={-16} />
    <Btn name="BtnPlay" node={self.BtnPlay} form="s" tone="jade" width={74} text="回放" onTap={self.play} x={188} />
    <Btn name="BtnShare" node={self.BtnShare} form="s" tone="paper" width={74} text="分享" onTap={self.share} x={270} />
  </Card>
));
