import {html} from 'hono/html';
import type {HtmlEscapedString} from 'hono/utils/html';

type Content = HtmlEscapedString | Promise<HtmlEscapedString>;

/** The HTML frame that all pages share. */
export const frame = (title: string, style: string, body: Content) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      body { font: 17px/1.5 system-ui, sans-serif; margin: 0; color: #201f1e; }
      ${style}
    </style>
  </head>
  <body>${body}</body>
</html>`;

const STYLE = `
  body { padding: 48px 24px; text-align: center; }
  h1 { font-size: 22px; }
  p { color: #63605f; }
  button, a { display: block; box-sizing: border-box; width: 100%; padding: 16px; margin-top: 16px; border: 0;
    border-radius: 12px; font: inherit; font-weight: 600; background: #006dec; color: #fff; text-decoration: none; }
  button + button, a + a { background: #f2f1f0; color: #201f1e; }`;

/** A page that stands for somebody else's site, such as a bank's. */
const page = (title: string, text: string, content: Content) =>
  frame(title, STYLE, html`<h1>${title}</h1><p>${text}</p>${content}`);

/** A page with "Succeed" and "Fail". It posts the choice to the service and, if `leadsBack`, tells the app too. */
export const choicePage = (title: string, text: string, outcome: string, leadsBack = true) =>
  page(
    title,
    text,
    html`<div data-outcome="${outcome}" data-back="${String(leadsBack)}">
      <button data-type="success">Succeed</button>
      <button data-type="failure">Fail</button>
    </div>
    <script>
      for (const button of document.querySelectorAll('button'))
        button.onclick = async () => {
          const {type} = button.dataset;
          const {outcome, back} = button.parentElement.dataset;
          await fetch(outcome + type, {method: 'POST'});
          if (back === 'true') (window.ReactNativeWebView ?? window.parent).postMessage(JSON.stringify({type}), '*');
          else button.parentElement.textContent = 'You can close this page.';
        };
    </script>`,
  );

/** A page with links that lead back to where the investor came from. */
export const linkPage = (title: string, text: string, links: [label: string, link: string][]) =>
  page(title, text, html`<div>${links.map(([label, link]) => html`<a href="${link}">${label}</a>`)}</div>`);

/** The page can be used only if the app has stored the investor's token in its session. "Done" tells the app. */
export const changePage = () =>
  page(
    'Your details',
    'Some details are changed on the web.',
    html`<button disabled>Done</button>
    <script>
      const done = document.querySelector('button');
      done.disabled = !sessionStorage.getItem('authAccessToken');
      done.onclick = () =>
        window.ReactNativeWebView ? ReactNativeWebView.postMessage('done') : parent.postMessage('done', '*');
    </script>`,
  );

/** Waits for the app's message that says where to go: to a bank's page, or to the page of a payment that has begun. */
export const startPage = () =>
  page(
    'One moment',
    'You are on your way to your bank.',
    html`<script>
      const start = ({data}) => {
        if (typeof data !== 'string') return;
        const {emandateUrl, paymentGatewayURL, redirectUrl, paymentInitiationURL} = JSON.parse(data);
        const payment = paymentInitiationURL && '/invest/payment/gateway' + new URL(paymentInitiationURL).search;
        const next = new URL(emandateUrl ?? paymentGatewayURL ?? redirectUrl ?? payment, location);
        if (next.origin === location.origin) location.replace(next);
      };
      addEventListener('message', start);
      document.addEventListener('message', start);
    </script>`,
  );

/** Tells the app how a payment has ended, as soon as the app has sent the page a message. */
export const verdictPage = (type: 'success' | 'failure') =>
  page(
    'One moment',
    'Your payment is being confirmed.',
    html`<script>
      const tell = () => (window.ReactNativeWebView ?? window.parent).postMessage('{"type":"${type}"}', '*');
      addEventListener('message', tell);
      document.addEventListener('message', tell);
    </script>`,
  );
