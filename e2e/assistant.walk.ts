/*
 * Holds three conversations with an assistant in the chat: one with streamed, spoken and broken
 * answers, one with an assistant picked from a link's choices, and one that a manager starts from
 * the explore screen. The locators look the page up anew at each use, and `newestReply` takes the
 * first reply in the document, so the newest message has to come first there. The steps of a test
 * build on one another, because failure messages and recorded calls add up over the whole
 * conversation.
 */
import {enterAsManager, openedLinks} from './profile';
import {back, callsTo, expect, follow, logIn, type Page, setAnswer, shows, test} from './walk';

const FAILURE = 'Something went wrong. Please try again later.';

/**
 * A string name also matches as part of a longer one, whatever its case. Hidden buttons are left
 * out, as a click fails if several match.
 */
const button = (page: Page, name: string) => page.getByRole('button', {name}).filter({visible: true});
const field = (page: Page) => page.getByPlaceholder('Ask me anything...');
const dots = (page: Page) => page.getByRole('progressbar', {name: 'Typing'});
const newestReply = (page: Page) => page.getByTestId('chat-reply').first();

async function ask(page: Page, question: string) {
  await field(page).fill(question);
  await field(page).press('Enter');
  // The emptied field shows that the question was taken. Without this wait the next question could
  // be typed before the field is cleared, and be lost.
  await expect(field(page)).toHaveValue('');
}

test('a question is answered with bold text and buttons, and aloud; a broken stream with an apology', async ({
  page,
}) => {
  const told: string[] = [];
  await page.exposeFunction('tell', (words: string) => told.push(words));
  await page.addInitScript('document.ariaNotify = tell');
  await logIn(page, '9000000010');
  await follow(page, 'kovantra://go/chat_screen');
  await expect(page.getByText('Hello, Priya Desai!')).toBeVisible();
  await expect(newestReply(page)).toHaveText('What can I help you with?');
  await expect(button(page, 'Send')).toBeDisabled();

  // Empties the array in place, since the exposed function keeps adding to this very array.
  // Anything announced before the question would break the comparison below.
  told.length = 0;
  await ask(page, 'What is a slow SIP?');
  await expect(dots(page)).toBeVisible();
  await expect(page.getByText('₹1,000', {exact: true})).toHaveCSS('font-family', /Inter-600/);
  await expect(newestReply(page)).not.toContainText('for what is due');
  // One entry for the whole answer: announcing it piece by piece would make the list longer.
  await expect.poll(() => told).toEqual([expect.stringContaining('from ₹1,000 on.')]);
  await page.getByText('2. Pick an amount and a day.').click({delay: 800});
  expect(
    await page.evaluate(() => kovantra.events.find(({service}) => service === 'clipboard')?.args),
  ).toEqual(['2. Pick an amount and a day.']);
  const [site] = await Promise.all([
    page.context().waitForEvent('page'),
    button(page, 'Read more on our site').click(),
  ]);
  await site.close();
  expect((await openedLinks(page)).at(-1)).toMatch(/pages\/help$/);
  await button(page, 'My notifications').click();
  await shows(page, 'notifications');
  await back(page);
  await shows(page, 'chat_screen');

  for (const [place, word] of ['fails', 'cut', 'torn', 'unfinished', 'dropped'].entries()) {
    await field(page).fill(word);
    await button(page, 'Send').dblclick();
    await expect(page.getByText(FAILURE)).toHaveCount(place + 1);
  }
  await expect(dots(page)).toHaveCount(0);
  // One run for the first question and one for each of the five words, 1 + 5 = 6, so no double
  // click sent a word twice.
  expect(await callsTo(page, '/runs')).toHaveLength(6);

  await page.setViewportSize({width: 320, height: 640});
  await page.getByTestId('chat-messages').hover();
  await page.mouse.wheel(0, -600);
  await expect(newestReply(page)).not.toBeInViewport();
  await button(page, 'Scroll to the newest message').click();
  await expect(newestReply(page)).toBeInViewport();
});

test('an assistant is chosen, reads the plan, and doesn’t say "on track" when planning has failed', async ({
  page,
}) => {
  const assistants = [
    {label: '🌟 Explore Features', assistantId: 'asst_000000000000000000000001'},
    {label: '📈 Financial Planning', assistantId: 'asst_000000000000000000000003'},
  ];
  const assistance = encodeURIComponent(JSON.stringify(assistants));
  await logIn(page, '9000000010');
  await follow(page, `kovantra://go/chat_screen?assistance=${assistance}`);
  await expect(newestReply(page)).toHaveText('What can I help you with?');
  await expect(field(page)).toHaveCount(0);
  await button(page, 'Financial Planning').click();
  await expect(newestReply(page)).toContainText('Access tools and guidance');
  await expect(button(page, 'Explore Features')).toHaveCount(0);

  await ask(page, 'Is my plan fine?');
  // The reply must end with a whole amount and a full stop, so this waits until the stream has
  // delivered its last words.
  await expect(newestReply(page)).toHaveText(/still off track.* Rs\.\d+\.$/);
  await setAnswer(page, {path: '/main/advisory/public/v1/possibility/new', status: 500});
  await ask(page, 'And the plan now?');
  await expect(newestReply(page)).toHaveText(FAILURE);
  await expect.poll(() => callsTo(page, '/cancel')).toHaveLength(1);
  await ask(page, 'And my plan if I were rich?');
  await expect(newestReply(page)).toContainText('are on track');
  // All three questions share one thread, even though a run failed and was cancelled in between.
  expect(await callsTo(page, '/threads')).toHaveLength(1);
});

test('a manager’s question is passed on to a specialist, and leaving the chat closes the stream', async ({
  page,
}) => {
  await enterAsManager(page, '9000000010');
  await follow(page, 'kovantra://go/explore');
  const question = page.getByLabel('Your question');
  await question.click();
  await expect(newestReply(page)).toContainText("I'm here to help with any expert advice");
  await ask(page, 'How is the plan?');
  await expect(newestReply(page)).toContainText('still off track');
  await expect(page.getByText('asst_')).toHaveCount(0);
  expect(await callsTo(page, '/runs')).toHaveLength(2);

  // `waitForResponse` settles when the response begins, not when its body ends, so the first
  // answer is still streaming when the next question is asked.
  await Promise.all([page.waitForResponse(/\/runs$/), ask(page, 'Something endless')]);
  // While a reply is being written the service refuses new messages: the chat shows a failure and stays open.
  await ask(page, 'And gold?');
  await expect(newestReply(page)).toHaveText(FAILURE);
  await expect(dots(page)).toHaveCount(1);
  // Taken before the chat is closed and compared afterwards: leaving aborts the open request,
  // which the browser reports as failed, and must send nothing more to the thread.
  const sent = await callsTo(page, /\/threads/);
  await Promise.all([
    page.waitForEvent('requestfailed', call => call.url().endsWith('/runs')),
    button(page, 'Close').click(),
  ]);
  await shows(page, 'explore');
  expect(await callsTo(page, /\/threads/)).toEqual(sent);
});
