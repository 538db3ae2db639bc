/** Every file that brings a guide. */
import '#game/module/battle/battleGuide';
import '#game/module/card/cardGuide';
import '#game/module/clothes/clothesGuide';
import '#game/module/daily/dailyGuides';
import '#game/module/friend/friendGuide';
import '#game/module/gameHall/gameHallGuide';
import '#game/module/home/beginnersGuide';
import '#game/module/home/studyGuides';
import '#game/module/npc/npcGuide';
import '#game/module/out/outGuide';
import '#game/module/pk/pkGuide';
import '#game/module/specialty/specialtyGuide';
import '#game/module/turntable/turntableGuide';
