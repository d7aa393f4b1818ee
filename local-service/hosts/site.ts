import {Hono} from 'hono';
import {html} from 'hono/html';
import type {Visit} from '../visitor';
import {frame} from './page';

/** "sip-or-lumpsum" becomes "Sip or lumpsum". */
const titleOf = (path: string) => {
  const words = path.split('/').filter(Boolean).at(-1)?.replaceAll('-', ' ') ?? '';
  return words.charAt(0).toUpperCase() + words.slice(1);
};

const STYLE = `
  header, footer { display: flex; justify-content: space-between; padding: 16px 20px; background: #f2f1f0; }
  main { padding: 24px 20px; }
  h1 { font-size: 25px; line-height: 1.2; margin: 0 0 16px; }
  a { color: #006dec; }`;

/** A page of the public site, with its header and footer. It shows the name of the user whom the app has logged in. */
const page = (title: string) =>
  frame(
    title,
    STYLE,
    html`
    <header><b>Kovantra</b> <a href="/site/user/login">Log in</a></header>
    <main>
      <h1>${title}</h1>
      <p id="reader">You are reading as a guest.</p>
      <p>What you own should follow your plans, and not the news of the week. Look at it twice a year, and leave it alone
        in between.</p>
      <p><a href="/site/blog/stay-invested">Read next: Stay invested</a></p>
      <p><a href="kovantra://go/accounts">Your account in the app</a></p>
      <p><a href="https://example.com/">A page of somebody else</a></p>
    </main>
    <footer>© Kovantra</footer>
    <script>
      window.$ = selector => document.querySelectorAll(selector);
      addEventListener('load', async () => {
        if (!window.accessToken || accessToken === 'null') return;
        const answer = await fetch('/main/user-accounts/v1/users/profile', {
          headers: {Authorization: 'Bearer ' + accessToken},
        });
        const {data} = await answer.json();
        if (answer.ok) document.getElementById('reader').textContent = 'You are reading as ' + data.name + '.';
      });
    </script>
`,
  );

/** Stands for a plan's video: the button reports to the app that 95% has been watched. */
const video = frame(
  'Video',
  'body { height: 100vh; display: grid; place-content: center; background: #201f1e; }',
  html`<button style="font: inherit; padding: 16px" onclick="postMessage({action: 'VideoEvent', data: {_ev: 95}})">
    Watch to the end
  </button>`,
);

/** A calculator. It shows the name of the user whose token is in its session; its button opens the link that the app has set. */
const calculator = (title: string) =>
  frame(
    title,
    `${STYLE} input, button { display: block; box-sizing: border-box; width: 100%; margin: 8px 0 20px; padding: 12px; font: inherit; }`,
    html`<main>
      <h1>${title}</h1>
      <p id="reader">You are calculating as a guest.</p>
      <label>Monthly amount <input type="number" value="10000" /></label>
      <p>After ten years at 10% a year: <output></output></p>
      <button class="calculator-invest-btn">Invest now</button>
    </main>
    <script>
      const [input, output, button] = ['input', 'output', 'button'].map(tag => document.querySelector(tag));
      input.oninput = () => (output.value = '₹' + Math.round(input.value * 201.46).toLocaleString('en-IN'));
      input.oninput();
      button.onclick = () => {
        const message = JSON.stringify({deeplink: encodeURIComponent(button.dataset.deeplink)});
        (window.ReactNativeWebView ?? parent).postMessage(message, '*');
      };
      addEventListener('load', async () => {
        const token = sessionStorage.getItem('authorization');
        if (!token) return;
        const answer = await fetch('/main/user-accounts/v1/users/profile', {headers: {Authorization: 'Bearer ' + token}});
        const {data} = await answer.json();
        if (answer.ok) document.getElementById('reader').textContent = 'You are calculating as ' + data.name + '.';
      });
    </script>`,
  );

export const site = new Hono<Visit>()
  /** Opens a link in the app. */
  .get('/app_link', c => {
    const {applink = '', deeplink = applink} = c.req.query();
    if (!deeplink.startsWith('kovantra://')) return c.notFound();
    return c.html(html`<!doctype html><html lang="en"><meta charset="utf-8" /><title>Kovantra</title>
    <body data-link="${deeplink}"><script>
      const {link} = document.body.dataset;
      if (window.parent === window) location.href = link;
      else window.parent.postMessage(link, '*');
    </script></body></html>`);
  })
  .get('/:section{calculator|block}/:slug', c => c.html(calculator(titleOf(c.req.path))))
  .get('/videos/*', c => c.html(video))
  .get('/:section{blog|mf|author|mutual-fund|pages|plan|campaign}/*', c => c.html(page(titleOf(c.req.path))));
