import { place, view } from '#kit';
import { HdBook } from '#s/m/hdBook/v/HdBook';
import pictures from './HdPict';

export default view(
  HdBook,
  (self) => (
    <node name="HdBook">
      {place(pictures, { node: self.tabs[0], active: false })}
      <node name="medals" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '图鉴,勋章' },
);
