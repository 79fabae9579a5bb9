/*
 * Lays out the main gift board: a banner with a figure and a summary panel, a list of places and a
 * bar with the player's own place and the buttons. The panels and the lists both come in three
 * kinds, in the order receivers, prizes, senders, and lie one over the other. MCBMain picks the
 * kind to show, and renderRow serves all three lists, whose rows come from the shared pieces.
 */
import { art, Badge, BIG, BigPage, Btn, COLOR, Plate, Rich, Text, tappable, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MCBMain } from '#s/m/mulCB/v/board/MCBMain';
import { ownPlace, prizeRow, receiverRow, Slot, senderRow } from './com/pieces';

/**
 * One frame for all three panels, so that switching between them does not move the panel. It spans
 * -6 to 310 across, which keeps it right of the figure's centre at -166.
 */
const PANEL = { solid: true, size: [316, 310], x: 152, y: -34 } as const;
/**
 * The holding node and each list use the same size, as the lists are pinned to that node.
 */
const LISTS = [BIG.width, 476] as const;
/**
 * Spread before the position, so each caption adds only its own ref or text and its place.
 */
const CAPTION = { role: 'title', fontSize: 26 } as const;

/**
 * The lists start inactive, so nothing of them shows until the class turns one on. Supporters are
 * stacked 62 apart, at -48 and -110; with heads of 58 that leaves a gap of 4. The badge is a child
 * of the upgrade button, so it hides together with it.
 */
export default view(MCBMain, (self) => (
  <BigPage name="MCBMain" grows="lists">
    <ActivityHead rules ref={self.head} src="i/com/vista/spring" height={412}>
      <sprite src={art('dais')} scale={0.62} x={-166} y={-150} />
      <node name="figure" node={self.figure} x={-166} y={-140} />
      <sprite src="i/com/rank/1" x={-280} y={104} />
      <Plate node={self.panels[0]} {...PANEL}>
        <Slot ref={self.receiver} onDark x={-104} y={102} />
        {tappable(<Rich name="sendFirst" ref={self.sendLink} role="light" x={84} y={44} />, { onTap: self.opnRecPan })}
        <sprite ref={self.giverIcon} size={[32, 32]} x={-126} y={42} />
        <Text ref={self.giverCount} role="light" fontSize={19} align="left" x={-104} y={42} />
        <Text ref={self.helpTitle} {...CAPTION} y={2} />
        {[0, 1].map((at) => (
          <Slot ref={self.supporters[at]} onDark side={58} x={-112} y={-48 - 62 * at} />
        ))}
      </Plate>
      <Plate node={self.panels[1]} {...PANEL}>
        <Text {...CAPTION} text="第一名奖励" y={122} />
        <ItemRow node={self.mainPrize} side={86} gap={8} y={56} />
        <Text ref={self.supportCaption} {...CAPTION} y={-20} />
        <ItemRow node={self.supportPrize} side={86} gap={8} y={-88} />
      </Plate>
      <Plate node={self.panels[2]} {...PANEL}>
        <Slot ref={self.sender} onDark x={-104} y={102} />
        <Text {...CAPTION} text="第一名奖励" y={28} />
        <ItemRow node={self.senderPrize} side={86} gap={8} y={-40} />
        <Text ref={self.senderTip} role="light" fontSize={19} color={COLOR.gold} y={-118} />
      </Plate>
    </ActivityHead>
    <node name="lists" size={LISTS}>
      {[receiverRow, prizeRow, senderRow].map((row, at) => (
        <VirtualList
          ref={self.lists[at]}
          render={self.renderRow}
          item={row}
          size={LISTS}
          gap={6}
          pin="parent"
          active={false}
        />
      ))}
    </node>
    {ownPlace(self, [
      <Btn
        name="prizeBtn"
        node={self.prizeBtn}
        form="s"
        tone="paper"
        width={100}
        text="奖励"
        onTap={self.openPrizePan}
      />,
      <Btn name="shoutBtn" node={self.shoutBtn} form="s" tone="jade" width={100} text="喊话" onTap={self.callShout} />,
      <Btn name="upBtn" node={self.upBtn} text="提升排名" onTap={self.upFvAction}>
        <Badge node={self.red} x={78} y={22} />
      </Btn>,
    ])}
  </BigPage>
));
