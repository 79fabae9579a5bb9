/*
 * Shows one reward with its condition, progress, items and claim state.
 */
import { art, Btn, Card, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZSCYRt } from '#s/m/newAct/zszz/v/ZSCYRt';

/**
 * The button, the caption and the seal share one spot and none starts inactive, so self picks
 * which shows. Anchor x 0 makes the items grow rightwards from -270.
 */
export default view(ZSCYRt, (self) => (
  <Card name="ZSCYRt" size={[574, 132]}>
    <Text ref={self.lab_desc} role="name" fontSize={21} align="left" x={-268} y={44} />
    <Text ref={self.lab_jishu} role="number" align="right" x={268} y={44} />
    <ItemRow node={self.rewdNode} side={76} gap={8} anchor={[0, 0.5]} x={-270} y={-18} />
    <Btn name="btnGet" node={self.btnGet} form="s" text="领取" x={208} y={-18} onTap={self.claim} />
    <Text name="spr_noGet" node={self.spr_noGet} role="caption" text="未达成" x={208} y={-18} />
    <sprite name="spr_geted" node={self.spr_geted} src={art('seal-claimed')} scale={0.8} x={208} y={-18} />
  </Card>
));
