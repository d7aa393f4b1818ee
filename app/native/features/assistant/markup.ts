import {deliverFromPage} from '#/platform/ownLinks';
import {openExternalLink} from '#/services/analytics/urls';
import {isWebAddress} from '#/services/webPages';

type LineItem = {type: 'link'; text: string; url: string} | {type: 'text'; text: string};

const APP_LINK = /\[(.*?)\]\((kovantra:\/\/.*?)\)/;
const WEB_LINK = /\[(.*?)\]\((https?:\/\/.*?)\)/;

/** If a line contains a link, only the link is kept. */
export const preprocessMessage = (message: string) =>
  message.split('\n').map((line): LineItem => {
    const [, text = '', url] =
      (line.includes('kovantra://go') && line.match(APP_LINK)) || line.match(WEB_LINK) || [];
    return url ? {type: 'link', text, url} : {type: 'text', text: line.trim()};
  });

/** Doesn't escape anything: the result may only be passed to `spansOf`, never put into a page. */
export const processTextToHTML = (line: string) => line.replace(/\*\*(.*?)\*\*/g, '<b>$1</b>');

type Span = {text: string; isBold: boolean; url?: string};

/** Understands bold text and links. Other markup is shown as plain text. */
export function spansOf(html: string) {
  const spans: Span[] = [];
  let isBold = false;
  let url: string | undefined;
  for (const [place, text] of html.split(/(<\/?b>|<a href="[^"]*">|<\/a>)/).entries()) {
    const isTag = place % 2 === 1;
    if (!isTag && text) spans.push({text, isBold, url});
    else if (text === '<b>' || text === '</b>') isBold = text === '<b>';
    else if (isTag) url = text.split('"')[1];
  }
  return spans;
}

const unescaped = (url: string) =>
  url.replace(/%([\da-f]{2})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));

/** A link in a reply is treated like one on a web page. It may never start a manager's session. */
export function openChatLink(url: string) {
  if (/impersonate/i.test(unescaped(url))) return;
  if (url.startsWith('kovantra://')) deliverFromPage(url);
  else if (isWebAddress(url)) openExternalLink(url);
}
