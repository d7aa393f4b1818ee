import type {RequestOptions} from '#/features/planner/plan/request';

export type AssistantEntry = {label: string; assistantId: string};

/** An assistant's label and id. */
export type QuickReply = {key: string; value: string};

export type ChatMessage = {
  _id: number;
  /** With `**bold**` and `[text](target)`. */
  text: string;
  /** Stands for a reply that is still coming. */
  typing: boolean;
  createdAt: Date;
  user: {_id: number; name: string; avatar: string};
  quickReplies?: QuickReply[];
};

export type ToolCall = {id: string; type: string; function?: {name: string; arguments: string}};

/** The last item of a run that can't go on without the app. */
export type ToolCallRequest = {toolCalls: ToolCall[]; runId: string};

export type StreamItem = string | ToolCallRequest;

/** Null for a tool that the app doesn't have. */
export type ToolOutput = {tool_call_id: string; output: string} | null;

export type Run = {
  id: string;
  status?: string;
  required_action?: {type: string; submit_tool_outputs?: {tool_calls: ToolCall[]}} | null;
};

export type Content = {text?: {value?: string}}[];

export type FinancialPlanToolArguments = NonNullable<RequestOptions['aiData']>;
