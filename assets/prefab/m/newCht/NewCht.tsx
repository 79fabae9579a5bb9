/*
 * Lays out the chat window and spreads it over several scripts. `NewCht` owns the tabs, the popup
 * and the closing, while two `ChtLines`, one `Social` and one `ChtInput` run the parts inside.
 * Each part is a view of its own, placed in the panel with a `use` whose ref gives the script to
 * `NewCht`. The message view starts active, the system and blocking views hidden, all three in the
 * same area.
 */
import type { Element } from '#engine/markup';
import {
  art,
  Badge,
  Btn,
  Check,
  COLOR,
  Column,
  Field,
  Paper,
  Plate,
  place,
  RoundBtn,
  Row,
  Scroll,
  Tabs,
  Text,
  TitlePlate,
  tappable,
  use,
  Veil,
  VirtualList,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { ChtInput } from '#s/m/newCht/v/window/ChtInput';
import { ChtLines } from '#s/m/newCht/v/window/ChtLines';
import { NewCht } from '#s/m/newCht/v/window/NewCht';
import { Social } from '#s/m/newCht/v/window/Social';
import line from './com/ChtItm';
import emoji from './com/Emoji1';
import sticker from './com/Emoji2';
import blocked from './com/SocItm';
import notice from './com/SysItm';

/**
 * Title and close button are placed from its halves, 352 and 540.
 */
const PANEL = [704, 1080] as const;
/**
 * Shared by the backdrop, both message lists, the blocking list and the tap area behind the emoji.
 * It reaches from -242 to 330 across and from -415 to 495 upwards, which leaves the tabs room at
 * the left and the input row room below.
 */
const WELL = { size: [572, 910], x: 44, y: 40 } as const;
/**
 * Middle of the input row and also of `Tip_Nde`, which therefore lie on one another if both are
 * shown.
 */
const FOOT_Y = -466;
/**
 * Centred at -287, a tab ends at -247, 5 before the well.
 */
const TAB = [80, 104] as const;

/**
 * Takes whatever a `Column` takes, so a caller can pass `node` and let its script show or hide the
 * hint.
 */
const Empty = ({ text, ...props }: Parameters<typeof Column>[0] & { text: string }) => (
  <Column name="empty" {...props}>
    <sprite src="i/com/fn/chat" opacity={170} />
    <Text role="light" fontSize={24} text={text} opacity={190} />
  </Column>
);

/**
 * Makes a list with its own hint and its own button to the newest line. `item` is the layout of a
 * row, which `self.render` fills. The button starts hidden and lies 39 above the lower edge of the
 * well.
 */
const lines = (name: string, item: Element, nothing: string) =>
  view(ChtLines, (self) => (
    <node name={name} {...WELL}>
      <VirtualList ref={self.list} render={self.render} item={item} size={WELL.size} inset={6} gap={0} padding={10} />
      <Empty node={self.empty} text={nothing} />
      <Btn
        name="btn_Bottom"
        node={self.btn_Bottom}
        form="s"
        tone="jade"
        width={140}
        text="最新消息"
        y={-416}
        active={false}
        onTap={self.toNewest}
      />
    </node>
  ));

/**
 * The list is 840 high and moved down by 32, so it ends at 388 and leaves the count at 418 free
 * above it.
 */
const social = view(Social, (self) => (
  <node name="SJ_Nde" {...WELL} active={false}>
    <Row y={418}>
      <Text name="Lab_SX" role="light" fontSize={24} text="屏蔽上限" />
      <Text name="Lab_count" ref={self.Lab_count} role="light" fontSize={24} color={COLOR.gold} />
    </Row>
    <VirtualList ref={self.cnt} render={self.onRenderList} item={blocked} size={[572, 840]} y={-32} inset={6} gap={4} />
    <Empty node={self.empty} text="没有屏蔽任何人" />
  </node>
));

/**
 * The emoji panel ends at -422, just above the input row, whose top is at -431. `BQ_BG` lies over
 * the well, so a tap on the messages closes the panel. Both lists take the same place and the same
 * `renderEmoji`; six lanes of 92 or three of 190 fit their width of 600. The refs of the groups
 * follow the order of the texts, so a new or moved tab shifts the indexes in `groups`.
 */
const input = view(ChtInput, (self) => (
  <node name="Edi_Nde">
    <Row size={[656, 70]} y={FOOT_Y} gap={10}>
      {tappable(<sprite name="Bt_BQ" src="i/m/newCht/emoji1/1" size={[62, 62]} />, { onTap: self.switchEmoji })}
      <Field name="EdiBox" ref={self.EdiBox} placeholder="点击输入聊天内容" size={[434, 58]} />
      <Btn name="Bt_Send" node={self.Bt_Send} text="发送" width={138} onTap={self.send} />
    </Row>
    <node name="BQnde" node={self.BQnde} active={false}>
      <node name="BQ_BG" {...WELL} with={[use(Tap, { handler: self.closeEmoji })]} />
      <Paper size={[660, 316]} y={-264}>
        <VirtualList
          name="Scr1"
          ref={self.Scr1}
          render={self.renderEmoji}
          item={emoji}
          lanes={6}
          size={[600, 204]}
          y={32}
        />
        <VirtualList
          name="Scr2"
          ref={self.Scr2}
          render={self.renderEmoji}
          item={sticker}
          lanes={3}
          size={[600, 204]}
          y={32}
          active={false}
        />
        <Tabs
          texts={['普通', 'VIP', '月卡', '主角光环']}
          refs={[0, 1, 2, 3].map((group) => self.groups[group])}
          onChange={self.chooseGroup}
          y={-108}
        />
      </Paper>
    </node>
  </node>
));

/**
 * One state of a tab. Both states have the same text box and differ in picture and colours; the
 * text is left empty here, and 46 is the width at which it wraps.
 */
const tabFace = (name: string, picture: string, color: string, outline: string) => (
  <sprite name={name} src={`i/m/newCht/${picture}`}>
    <Text role="heading" size={[46, 94]} wrap lineHeight={30} color={color} outline={[outline, 2]} />
  </sprite>
);

/**
 * The tab is a hidden template without a handler of its own. In `b_Item` the node `outside` comes
 * before the popup, so a tap beside the popup closes it while its buttons stay in reach. The veil
 * and the round button both end in `colse`.
 */
export default view(NewCht, (self) => (
  <node name="NewCht">
    <Veil name="btn_back" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Paper size={PANEL}>
      <Plate solid {...WELL} />
      <Scroll name="Bt_Signs" ref={self.Bt_Signs} content={self.conent} size={[TAB[0], 836]} x={-287} y={78} gap={6} />
      {tappable(
        <node name="tab" node={self.tabTemplate} size={TAB} active={false}>
          {tabFace('off', 'bg_lt_yeqian02', '#e9f6ee', '#0a2630')}
          {tabFace('on', 'bg_lt_yeqian01', '#8d3c16', '#fff8dc')}
          <Badge x={28} y={42} active={false} />
        </node>,
      )}
      <Check name="TogAuto" ref={self.danmaku} onChange={self.switchDanmaku} x={-287} y={-368} active={false}>
        <Text name="LabelNum" fontSize={20} text="弹幕" y={-35} />
      </Check>
      {place(lines('ScrVew1', line, '还没有人说话'), { with: [use(ChtLines, { ref: self.ScrVew1 })] })}
      {place(lines('ScrVew2', notice, '暂无系统消息'), { active: false, with: [use(ChtLines, { ref: self.ScrVew2 })] })}
      {place(social, { with: [use(Social, { ref: self.social })] })}
      <Text name="Tip_Nde" ref={self.Tip_Nde} fontSize={24} color={COLOR.caption} y={FOOT_Y} />
      {place(input, { with: [use(ChtInput, { ref: self.input })] })}
      <TitlePlate text="聊天" y={PANEL[1] / 2 + 5} />
      <RoundBtn kind="close" name="btn_Close" onTap={self.colse} x={PANEL[0] / 2 - 26} y={PANEL[1] / 2 - 9} />
    </Paper>
    <node name="b_Item" node={self.b_Item} pin="screen" active={false}>
      <node name="outside" pin="parent" with={[use(Tap, { handler: self.closePopup })]} />
      <sprite name="popup" node={self.popup} src={art('frame-card')} size={[200, 144]}>
        <Btn name="bt_detail" form="s" width={164} text="查看信息" y={30} onTap={self.viewPlayer} />
        <Btn name="bt_Targt" form="s" tone="jade" width={164} text="@TA" y={-30} onTap={self.mentionPlayer} />
      </sprite>
    </node>
  </node>
));
