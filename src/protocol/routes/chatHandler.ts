declare module '#protocol/routes' {
  interface Routes {
    /** Is there a forbidden word in this text? */
    'chat.chatHandler.checkString': { body: { data: string }; reply: { is_dir: boolean } };
  }
}

export {};
