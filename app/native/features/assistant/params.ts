export type ChatParams = {
  /** The assistants to choose from: a list of `AssistantEntry` as JSON, which may be percent-encoded. */
  assistance?: string;
  welcomeMessage?: string;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      chat_screen: ChatParams | undefined;
    }
  }
}
