/*
 * Holds three inner pages and the row of buttons that chooses between them.
 */
import { art, BigPage, Btn, Row, Text, view } from '#kit';
import { YanJia } from '#s/m/yanJia/v/YanJia';

/**
 * The button texts and self.tabs share the indexes 0 to 2, so their order must match. The lit look
 * is a hidden sprite that covers the button and repeats its text.
 */
export default view(YanJia, (self) => (
  <BigPage name="YanJia" over={[0, 1, 2].map((page) => <node name={`inner${page}`} node={self.tabs[page]} />)}>
    <Row name="innerTabs" node={self.buttons} height={46} gap={14}>
      {['偃甲', '套装', '核心'].map((text, page) => (
        <Btn name={`page${page}`} tone="paper" form="s" width={160} text={text}>
          <sprite name="on" src={art('button-amber-s-up')} size={[160, 46]} active={false}>
            <Text role="heading" fontSize={26} color="#7c3408" text={text} />
          </sprite>
        </Btn>
      ))}
    </Row>
  </BigPage>
));
