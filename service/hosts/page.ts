import {html} from 'hono/html';

/** A page of somebody else's, such as a bank: two answers, and word to the app about the one that was chosen. */
export const page = (title: string, text: string, outcome: string) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      body { font: 17px system-ui, sans-serif; margin: 0; padding: 48px 24px; text-align: center; color: #201f1e; }
      h1 { font-size: 22px; }
      p { color: #63605f; line-height: 1.5; }
      button { display: block; width: 100%; padding: 16px; margin-top: 16px; border: 0; border-radius: 12px; font: inherit;
        font-weight: 600; background: #006dec; color: #fff; }
      button + button { background: #f2f1f0; color: #201f1e; }
    </style>
  </head>
  <body data-outcome="${outcome}">
    <h1>${title}</h1>
    <p>${text}</p>
    <button data-type="success">Succeed</button>
    <button data-type="failure">Fail</button>
    <script>
      for (const button of document.querySelectorAll('button'))
        button.onclick = async () => {
          const {type} = button.dataset;
          await fetch(document.body.dataset.outcome + type, {method: 'POST'});
          (window.ReactNativeWebView ?? window.parent).postMessage(JSON.stringify({type}), '*');
        };
    </script>
  </body>
</html>`;
