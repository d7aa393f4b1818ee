import {type Context, Hono} from 'hono';
import {instant} from '../household/household';
import {inboxOf} from '../household/inbox';
import {leadOf} from '../session';
import type {Visit} from '../visitor';

const inbox = (c: Context<Visit>) => inboxOf(c.var.visitor, leadOf(c));

const seen = (c: Context<Visit>) => {
  const {messages, seenAt} = inbox(c);
  return {
    kind: 'lead',
    lead_id: leadOf(c),
    messages_last_seen_at: seenAt,
    messages_unseen_count: messages.filter(({created_at}) => created_at > seenAt).length,
  };
};

export const notifications = new Hono<Visit>()
  .get('/v1/leads/:lead/inbox/messages', c => {
    const {read, start_index = 1, items_per_page = 10} = c.req.query();
    const [start, size] = [Number(start_index), Number(items_per_page)];
    const messages = inbox(c).messages.filter(
      message => !message.archived && !(read === 'false' && message.read),
    );
    return c.json({
      data: {
        kind: 'inbox',
        items: messages.slice(start - 1, start - 1 + size),
        start_index: start,
        items_per_page: size,
        total_items: messages.length,
        next: {start_index: start + size},
        metadata: {messages_unseen_count: seen(c).messages_unseen_count},
      },
    });
  })
  .get('/v1/leads/:lead/inbox/messages/count', c => {
    const {messages} = inbox(c);
    const shown = messages.filter(({archived}) => !archived);
    return c.json({
      data: {
        kind: 'inbox',
        total_items: shown.length,
        unread_count: shown.filter(({read}) => !read).length,
        archived_count: messages.length - shown.length,
      },
    });
  })
  .post('/v1/leads/:lead/inbox/messages/mark_all_as_read', c => {
    const unread = inbox(c).messages.filter(({read}) => !read);
    for (const message of unread) message.read = true;
    return c.json({data: {kind: 'inbox', updated_items: unread.length}});
  })
  .patch('/v1/leads/:lead/inbox/messages/:id', async c => {
    const message = inbox(c).messages.find(({id}) => id === c.req.param('id'));
    if (!message) return c.json({errors: [{message: 'No such message'}]}, 404);
    const {data = {}} = await c.req.json();
    if (typeof data.read === 'boolean') message.read = data.read;
    if (typeof data.archived === 'boolean') message.archived = data.archived;
    message.updated_at = instant(c);
    return c.json({data: message});
  })
  .get('/v1/lead/:lead', c => c.json({data: seen(c)}))
  .patch('/v1/lead/:lead', async c => {
    const {data = {}} = await c.req.json();
    inbox(c).seenAt = data.messages_last_seen_at ?? instant(c);
    return c.json({data: seen(c)});
  });
