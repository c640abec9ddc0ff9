/** The style sheet for the classes of which the server builds an agreement. `margin` is the space around the text. */
export const agreementStyle = (margin: string) => `
  .agreementWrap { margin: ${margin}; font-family: sans-serif; }
  .agreementWrap .text {
    display: block; margin-bottom: 15px; color: rgba(0, 0, 0, 0.65); font-size: 14px; line-height: 24px; word-break: break-all;
  }
  .agreementWrap .title { display: block; margin: 20px 0 5px; color: #222222; font-size: 16px; font-weight: bold; }
  .agreementWrap table { margin-left: 5px; margin-bottom: 10px; border: none; border-collapse: collapse; }
  .agreementWrap td, .agreementWrap th { padding: 5px; border: 1px solid #333; font-size: 14px; line-height: 1.5; }
  .agreementWrap th, .huge { font-weight: bold; }
  .indent { padding-left: 5px; margin-bottom: 5px !important; }`
