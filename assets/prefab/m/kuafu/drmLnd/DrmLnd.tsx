/*
 * Builds the dream land page: tabs for four kinds, three difficulty buttons, and a body with the
 * chapter list. The body also holds cntBox, a hidden node of the same size as the list, so other
 * content can take the list's place.
 */
import { art, BigPage, Btn, Tabs, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { DREAM_RULES } from '#s/m/kuaFu/drmLnd/ids';
import { DrmLnd } from '#s/m/kuaFu/drmLnd/v/DrmLnd';
import Chapter from './com/DLLtIt';

/**
 * The order counts: the index of a name is the index of its ref in tabArr.
 */
const KINDS = ['幻兽幻境', '仙童幻境', '天仙幻境', '神兽幻境'];
/**
 * The key order is the order of the buttons, since Object.entries keeps it for such keys. The
 * const assertion keeps the tones as literal types instead of plain strings.
 */
const TONES = { 普通: 'jade', 困难: 'amber', 噩梦: 'red' } as const;

/**
 * LvBtns is filled from index 1, to match the level names. For 噩梦, at is 2, which gives level3,
 * LvBtns[3], x 164 and the lock RTTip3. The first level gets no lock.
 */
export default view(DrmLnd, (self) => (
  <BigPage name="DrmLnd" grows="body/list" gap={8}>
    <Tabs
      name="kinds"
      texts={KINDS}
      tabWidth={156}
      refs={KINDS.map((_, at) => self.tabArr[at])}
      onChange={self.onKind}
    />
    <node size={[652, 60]}>
      {Object.entries(TONES).map(([text, tone], at) => (
        <Btn
          name={`level${at + 1}`}
          node={self.LvBtns[at + 1]}
          text={text}
          tone={tone}
          form="s"
          width={146}
          x={(at - 1) * 164}
        >
          {at > 0 && <sprite node={at === 1 ? self.RTTip2 : self.RTTip3} src={art('lock')} size={[26, 30]} x={-46} />}
        </Btn>
      ))}
      <node node={self.currLvEff} scale={1.1} active={false} />
      <Help msgId={DREAM_RULES} x={296} />
    </node>
    <node name="body" size={[652, 872]}>
      <VirtualList ref={self.sv} render={self.renderRow} item={Chapter} stretch={0.4} size={[652, 872]} />
      <node name="cntBox" node={self.cntBox} size={[652, 872]} pin="parent" active={false} />
    </node>
  </BigPage>
));
