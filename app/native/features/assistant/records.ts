import type {RequestOptions} from '#/features/planner/plan/request';

export type AssistantEntry = {label: string; assistantId: string};

/** `key` is the assistant's label, and `value` its id. */
export type QuickReply = {key: string; value: string};

export type ChatMessage = {
  _id: number;
  /** May contain `**bold**` and `[text](target)`. */
  text: string;
  /** True for the dots that stand for a reply until it arrives. */
  typing: boolean;
  createdAt: Date;
  user: {_id: number; name: string; avatar: string};
  quickReplies?: QuickReply[];
};

export type ToolCall = {id: string; type: string; function?: {name: string; arguments: string}};

/** The last item of a run that needs an answer from the app's tools. */
export type ToolCallRequest = {toolCalls: ToolCall[]; runId: string};

export type StreamItem = string | ToolCallRequest;

/** Null if the app doesn't have the tool. */
export type ToolOutput = {tool_call_id: string; output: string} | null;

export type Run = {
  id: string;
  status?: string;
  required_action?: {type: string; submit_tool_outputs?: {tool_calls: ToolCall[]}} | null;
};

export type Content = {text?: {value?: string}}[];

export type FinancialPlanToolArguments = NonNullable<RequestOptions['aiData']>;
