/*
 * Builds paged lists of families, with arrows under them, for pages of differing width. The
 * caller's sizes and `applies` shape both the list and its row view, so the two stay in step.
 */
import { ArrowBtn, Btn, Card, COLOR, Column, Row, Text, view } from '#kit';
import { FamilyPages } from '#s/m/sect/fam/v/FamilyPages';
import { FMlItm } from '#s/m/sect/fam/v/FMlItm';
import { WellList } from './famParts';

/**
 * Without `applies`, `btn_CZ` and `btn_YSQ` are not built at all, so row code has to cope with
 * their absence. With it, they share one spot, as a family is either open to apply to or already
 * applied to.
 */
function familyRow(width: number, height: number, applies: boolean) {
  // Offsets count from the card's centre: a width of 636 gives -318 and 318.
  const [left, right] = [-width / 2, width / 2];
  // Moves the level and member texts inwards to clear the button: at width 636 they sit at 148
  // with it and 258 without, while the button starts at 198.
  const figures = right - (applies ? 170 : 60);
  return view(FMlItm, (self) => (
    <Card name="FMlItm" size={[width, height]}>
      <sprite name="medal" ref={self.s_MC} size={[56, 56]} x={left + 40} />
      <Text ref={self.l_MC} role="heading" fontFamily="serif" x={left + 40} />
      <sprite name="symbol" ref={self.symbol} size={[72, 72]} x={left + 112} />
      <Text ref={self.l_name} role="name" color={COLOR.text} align="left" size={[250, 30]} x={left + 160} y={16} />
      <Text ref={self.l_LeadN} role="caption" fontSize={19} align="left" size={[260, 26]} x={left + 160} y={-17} />
      <Text ref={self.l_Lev} role="number" x={figures} y={16} />
      <Text ref={self.l_Mem} fontSize={19} x={figures} y={-17} />
      {applies && (
        <Btn
          name="btn_CZ"
          node={self.btn_CZ}
          form="s"
          tone="jade"
          width={104}
          text="申请"
          onTap={self.apply}
          x={right - 68}
        />
      )}
      {applies && <Text node={self.btn_YSQ} role="name" text="已申请" x={right - 68} />}
    </Card>
  ));
}

/** Six rows and the arrows under them. */
export const familyPages = (width: number, rowHeight: number, applies: boolean) =>
  view(FamilyPages, (self) => (
    <Column name="families" size={[width, 6 * rowHeight + 116]}>
      <WellList
        ref={self.Scr_list}
        render={self.renderRow}
        item={familyRow(width - 16, rowHeight, applies)}
        stretch={0.6}
        size={[width, 6 * rowHeight + 44]}
      />
      <Row gap={24} height={64}>
        <ArrowBtn name="btn_left" to="left" onTap={self.back} />
        <Text ref={self.lbl_sign} role="number" fontSize={26} size={[90, 34]} />
        <ArrowBtn name="btn_right" to="right" onTap={self.forth} />
      </Row>
    </Column>
  ));
