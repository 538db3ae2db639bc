export interface ShareCard {
  title: string;
  url: string;
  /** For a host that makes the picture itself. */
  templateId?: string;
}

/** What a shared link looks like when the sharing screen brings no card of its own. */
export const shareCards: readonly ShareCard[] = [
  '我的儿子出生啦！快来帮我的孩子取个名字吧！',
  '儿子生病老不好，怎么办？新手爸妈求助……',
  '妈妈们快来看看爸爸时候怎么背着你们带小孩的……',
  '难办！该让我孩子跟哪位青梅竹马在一起呢？',
  '我带我儿子游遍了世界，你也来试试？',
  '被催婚催生？来这款游戏提前适应下带娃的乐（ku）趣（bi）！',
  '给你一次机会你会怎么培养自己的小孩？',
  '家长一夜之间突然学会带娃，竟是因为玩了这个游戏！',
  '辅导孩子作业，崩溃的家长该如何自救？',
].map((title, index) => ({ title, url: `share/share00${index + 1}.jpg` }));
