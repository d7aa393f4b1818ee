export type ChatParams = {
  /** The assistants to choose among: a list of `AssistantEntry` as JSON, percent-encoded or not. */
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
