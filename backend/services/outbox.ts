// The page that stands in for everybody's inbox.
import { html, raw } from 'hono/html';
import { TOTP } from 'otpauth';

import { answer, type Call, routes } from '../http.ts';
import type { Mail } from '../mails.ts';

export const outbox = routes();

const time = (c: Call, { sentAt }: Mail) => {
  // Rounds to the nearest minute: 29 seconds give 0 and read as 'just now', while 30 seconds
  // already give 1. A time ahead of the state's clock is negative and also reads as 'just now'.
  const minutes = Math.round((c.env.state.now() - Date.parse(sentAt)) / 60_000);
  return minutes < 1 ? 'just now' : `${minutes} min ago`;
};

/** Links of the platform's web site open in the app on this machine. */
const here = (c: Call, link: string) => {
  const { appUrl, localAppUrl } = c.env.state.settings;
  return link.replace(appUrl, localAppUrl);
};

function letter(c: Call, item: Mail) {
  const { to, subject, text, code, link } = item;
  // Cuts the text around its code or link, so that it can be put back with markup: 'Code 123
  // expires' gives 'Code ' and ' expires'. A letter with neither is shown from text as a whole.
  const [before = '', after = ''] = text.split(code ?? link ?? '\0');
  // The html helper escapes the values put into it, so the letter's own text can't add markup. The
  // link leads to the local app but is displayed as it was sent.
  const marked = link
    ? html`${before}<a href="${here(c, link)}">${link}</a>${after}`
    : code
      ? html`${before}<b>${code}</b>${after}`
      : text;
  return html`<article>
    <header><span>${to}</span><time>${time(c, item)}</time></header>
    <h2>${subject}</h2>
    <p>${marked}</p>
  </article>`;
}

const style = `
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
  body { margin: 0 auto; max-width: 42rem; padding: 2rem 1rem }
  article { border: 1px solid #8884; border-radius: 12px; margin: 1rem 0; padding: 1rem 1.25rem }
  header { display: flex; justify-content: space-between; opacity: .7; font-size: .875rem }
  h1 { font-size: 1.5rem } h2 { font-size: 1.125rem; margin: .25rem 0 }
  p { margin: 0; overflow-wrap: anywhere; white-space: pre-wrap } b { font-size: 1.5rem; letter-spacing: .1em }`;

/** For browsers a page, for scripts a list: `?to=` keeps one member's letters. */
outbox.get('/outbox', (c) => {
  const { state } = c.env;
  const to = c.req.query('to');
  // Puts the letters added last on top; filter and toReversed both make new arrays, so the state
  // keeps its order.
  const letters = state.outbox.filter((mail) => !to || mail.to === to).toReversed();
  if (!c.req.header('accept')?.includes('text/html')) return answer(c, letters);
  // The query narrows the letters but not these codes. They are made for the state's clock and not
  // the system's, so they follow it when it is moved, and the refresh every five seconds brings in
  // the next code.
  const apps = [...state.accounts.values()].filter(({ otpSecret }) => otpSecret);
  return c.html(
    html`<!doctype html>
      <html lang="en">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width" />
          <meta http-equiv="refresh" content="5" />
          <title>Outbox</title>
          <style>${raw(style)}</style>
        </head>
        <body>
          <h1>E-mails to members</h1>
          ${apps.map(
            ({ email, otpSecret }) =>
              html`<article>
                <header><span>${email}</span><span>authenticator app</span></header>
                <p><b>${new TOTP({ secret: otpSecret }).generate({ timestamp: state.now() })}</b></p>
              </article>`,
          )}
          ${letters.length ? letters.map((mail) => letter(c, mail)) : html`<p>Nothing was sent yet.</p>`}
        </body>
      </html>`,
  );
});
