import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { Box } from '#engine';
import { IconHead } from '#game/uicustom/IconHead';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { GroupMessageUI } from '#ui/skin/redPacket/GroupMessageUI';
import { GroupRedPacketUI } from '#ui/skin/redPacket/GroupRedPacketUI';
import { RedPacketController } from './RedPacketController';

const SPRITE_DEFAULTT_WIDTH = 680;
const CONTEXT_DEFAULT_DISTANCE_X = 125;
const CONTEXT_DEFAULT_DISTANCE_Y = 20;

/** Kinds of lines in the table `redpacket_talk`. */
export const TalkLine = { packet: 1, hidden: 3 } as const;
const OWN_LINE = 0;

/** Builds the lines of the family's chat: the speaker's head beside the words, or beside a packet to tap. */
export class RedPacketTalkBuilder extends Singleton {
  getChatByRedpacketTalkCfg(row: Tables['redpacket_talk'], packet: RedPacket): Box {
    const isOwn = row.position === OWN_LINE;
    const bubble =
      row.type === TalkLine.packet
        ? this.createRedpacketContext(row.name, row.text, packet)
        : this.createMessageContext(isOwn, row.name, row.text);
    const head = this.getHead(`npc/${row.icon}`);
    const atSide = (inset: number, width: number) => (isOwn ? SPRITE_DEFAULTT_WIDTH - inset - width : inset);
    head.x = atSide(0, head.width);
    bubble.place({ x: atSide(CONTEXT_DEFAULT_DISTANCE_X, bubble.width), y: CONTEXT_DEFAULT_DISTANCE_Y });
    const line = new Box({ w: SPRITE_DEFAULTT_WIDTH, h: bubble.height + CONTEXT_DEFAULT_DISTANCE_Y * 2 });
    line.addChild(head, bubble);
    return line;
  }

  createMessageContext(isOwn: boolean, name: string, text: string): Box {
    const message = GroupMessageUI.build();
    message.ani1.stop(isOwn ? 0 : 1);
    message.labName.text = name;
    message.labContext.text = text;
    message.resize(message.width, message.labContext.y + message.labContext.height);
    return message;
  }

  createRedpacketContext(name: string, text: string, packet: RedPacket): Box {
    const bubble = GroupRedPacketUI.build();
    bubble.labName.text = name;
    bubble.lab1.text = text;
    bubble.onTap(() => {
      const isThere = RedPacketController.getInstance().getModel().checkGroupCanOpen(packet.id);
      if (isThere) UIManager.getInstance().open(ScreenId.RedPacketOpen, null, packet);
      else GameUtil.flyTipsByKey(TextId.packetWasTaken);
    });
    return bubble;
  }

  getHead(picture: string): IconHead {
    const head = new IconHead();
    head.setIcon(picture);
    return head;
  }
}
