declare module '#protocol/routes' {
  interface Routes {
    /** An advertisement was watched for more likes. */
    'game.userHandler.addLikeNum': { body: Nothing; reply: { like_num: number; adlike_num: number } };
  }
}

export {};
