export {};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      migrate_to_kovantra: undefined;
      learn_more_move_to_kovantra: undefined;
      steps_move_to_kovantra: undefined;
      select_external_account: undefined;
      confirm_funds_to_move: undefined;
      upload_transfer_documents: undefined;
    }
  }
}
