export enum MailFn {
  mail = 105_300,
}

export const SYSTEM_MAIL = 0;
/** In place of a mail's id. */
export const EVERY_MAIL = 0;

export enum MailPage {
  mails = 1,
  sparring,
}
