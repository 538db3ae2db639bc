import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideViewType } from '#app/guide/GuideItem';
import { finger, mother, story } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';
import { OutController } from './OutController';

const isOut = () => OutController.getInstance().getModel().getIsInOut() > 0;

featureGuide(
  GuideStep.FuncGuideOut,
  [
    story(800001, 90006, { action_id: GuideActionId.ShowOut }),
    mother(800002, TextId.takeHimOut, { delay: 1000, hideMom: true }),
    finger(800003, TextId.tapOuting, 'Home / BOTTOM_RIGHT > btnOut'),
    mother(800004, TextId.beginWithShortOuting, { delay: 1000, hideMom: true, action_id: GuideActionId.ShowOutTime }),
    finger(800005, TextId.tapShortOuting, 'GuideOut / MIDDLE_CENTER > boxOut', { isDone: isOut, save: true }),
    {
      id: 800006,
      viewType: GuideViewType.GestureAndWord,
      word: TextId.waitSomeSeconds,
      isWait: true,
    },
    mother(800007, TextId.outingsLiftMood, { hideMom: true, action_id: GuideActionId.ShowOutStory }),
    finger(800008, TextId.tapConfirm, 'OutEnd / MIDDLE_CENTER > btnConfirm', { stop: true }),
    mother(800009, TextId.takeHimOutOften, { action_id: GuideActionId.OutEnd }),
    mother(800010, TextId.outingButtonShowsMood, { hideMom: true, stop: true }),
  ],
  [ScreenId.Out, ScreenId.OutEnd],
);
