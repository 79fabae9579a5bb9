import { place, view } from '#kit';
import { HdBook } from '#s/m/hdBook/v/HdBook';
import pictures from './HdPict';

export default view(
  HdBook,
  (self) => <node name="HdBook">{place(pictures, { node: self.tabs[0], active: false })}</node>,
  { BtnStrs: '图鉴,勋章' },
);
