import {deliverFromPage} from '#/platform/ownLinks';
import {openExternalLink} from '#/services/analytics/urls';
import {entriesIn} from './labels';
import {openChatLink, preprocessMessage, processTextToHTML, spansOf} from './markup';

jest.mock('#/services/analytics/urls', () => ({openExternalLink: jest.fn()}));
jest.mock('#/platform/ownLinks', () => ({deliverFromPage: jest.fn()}));

test.each([
  [
    'See [Inbox](kovantra://go/notifications) (new)',
    {type: 'link', text: 'Inbox', url: 'kovantra://go/notifications'},
  ],
  ['[A](https://a.example) or [B](http://b.example)', {type: 'link', text: 'A', url: 'https://a.example'}],
  ['[Old](kovantra://kovantra/invest)', {type: 'text', text: '[Old](kovantra://kovantra/invest)'}],
  ['[Run](javascript:alert(1))', {type: 'text', text: '[Run](javascript:alert(1))'}],
  ['   **Hi**  \r', {type: 'text', text: '**Hi**'}],
])('the line %j', (line, item) =>
  expect(preprocessMessage(`${line}\n`)).toEqual([item, {type: 'text', text: ''}]),
);

test('bold text and links are recognised, and other markup stays text', () => {
  expect(
    spansOf(processTextToHTML('**a** < **b** <img onerror=x><a href="https://c.example">c</a> **d')),
  ).toEqual([
    {text: 'a', isBold: true},
    {text: ' < ', isBold: false},
    {text: 'b', isBold: true},
    {text: ' <img onerror=x>', isBold: false},
    {text: 'c', isBold: false, url: 'https://c.example'},
    {text: ' **d', isBold: false},
  ]);
});

test('a reply can open screens and web pages, but no manager’s session and no script', () => {
  for (const url of [
    'kovantra://go/impersonate?access_token=a',
    'https://site.example/go/imp%65rsonate?access_token=%',
    'javascript:alert(1)',
    'kovantra://go/notifications',
    'https://a.example',
  ])
    openChatLink(url);
  expect(jest.mocked(deliverFromPage).mock.calls).toEqual([['kovantra://go/notifications']]);
  expect(jest.mocked(openExternalLink).mock.calls).toEqual([['https://a.example']]);
});

test('only known assistants are read from JSON, encoded or not, and invalid text offers none', () => {
  const entries = ['📈 Financial Planning', 'Master Assistant'].map(label => ({label, assistantId: 'a'}));
  const text = JSON.stringify([
    ...entries,
    null,
    {label: {}},
    {label: 'Master Assistant'},
    {label: 'Call one eight zero zero', assistantId: 'a'},
  ]);
  expect([entriesIn(text), entriesIn(encodeURIComponent(text))]).toEqual([entries, entries]);
  expect(['%', '[', '{}', 'null', '"a"', undefined].flatMap(junk => entriesIn(junk))).toEqual([]);
});
