/*
 * Shows the prizes of the gift board ahead of time, with a banner figure, a list of prize rows and
 * the player's own place.
 */
import { art, BIG, BigPage, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { MCBRPv } from '#s/m/mulCB/v/board/MCBRPv';
import { ownPlace, previewRow } from './com/pieces';

/**
 * Has a single list, so unlike the main board it needs no switching. ownPlace gets no buttons
 * here, which leaves the right side of that bar empty.
 */
export default view(MCBRPv, (self) => (
  <BigPage name="MCBRPv" grows="list">
    <ActivityHead rules ref={self.head} src="i/m/mulCB/prize-banner" height={340}>
      <sprite ref={self.title} x={-140} y={4} />
      <Text role="light" fontSize={24} text="登顶榜首，独享绝版外观" x={-140} y={-60} />
      <sprite src={art('dais')} scale={0.58} x={160} y={-126} />
      <node name="figure" node={self.figure} x={160} y={-116} />
    </ActivityHead>
    <VirtualList ref={self.list} render={self.renderRow} item={previewRow} size={[BIG.width, 548]} gap={6} />
    {ownPlace(self)}
  </BigPage>
));
