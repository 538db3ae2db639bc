import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideViewType } from '#app/guide/GuideItem';
import { finger, mother, story } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';
import { OutController } from './OutController';

const isOut = () => OutController.getInstance().getModel().getIsInOut() > 0;

featureGuide(
  GuideStep.FuncGuideOut,
  [
    story(800001, 90006, { action_id: GuideActionId.ShowOut }),
    mother(800002, 552, { delay: 1000, hideMom: true }),
    finger(800003, 553, 'Home / BOTTOM_RIGHT > btnOut'),
    mother(800004, 554, { delay: 1000, hideMom: true, action_id: GuideActionId.ShowOutTime }),
    finger(800005, 555, 'GuideOut / MIDDLE_CENTER > boxOut', { isDone: isOut, save: true }),
    {
      id: 800006,
      viewType: GuideViewType.GestureAndWord,
      word: 556,
      isWait: true,
    },
    mother(800007, 557, { hideMom: true, action_id: GuideActionId.ShowOutStory }),
    finger(800008, 558, 'OutEnd / MIDDLE_CENTER > btnConfirm', { stop: true }),
    mother(800009, 559, { action_id: GuideActionId.OutEnd }),
    mother(800010, 560, { hideMom: true, stop: true }),
  ],
  [ScreenId.Out, ScreenId.OutEnd],
);
