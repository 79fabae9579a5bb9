import { Component } from '#engine';
import { AgreementKind, LoginXieyi } from '#m/login/LoginXieyi';

/** Answers the two links of a rich text that names the agreements. */
export class RichAgreement extends Component {
  toUserAgreement(): void {
    LoginXieyi.show(AgreementKind.user);
  }

  toPrivacyAgreement(): void {
    LoginXieyi.show(AgreementKind.privacy);
  }
}
