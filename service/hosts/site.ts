import {Hono} from 'hono';
import {html} from 'hono/html';
import type {Visit} from '../visitor';

/** The public site's page that hands a link over to the app. */
export const site = new Hono<Visit>().get('/app_link', c => {
  const {applink = '', deeplink = applink} = c.req.query();
  if (!deeplink.startsWith('kovantra://')) return c.notFound();
  return c.html(html`<!doctype html><html lang="en"><meta charset="utf-8" /><title>Kovantra</title>
    <body data-link="${deeplink}"><script>
      const {link} = document.body.dataset;
      if (window.parent === window) location.href = link;
      else window.parent.postMessage(link, '*');
    </script></body></html>`);
});
