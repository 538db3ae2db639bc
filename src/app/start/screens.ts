/** Every file that names the screens of a controller. All but the first screens' come when the home stands. */
import '#app/guide/guideScreens';
import '#game/module/achievement/achievementScreens';
import '#game/module/clothes/clothesScreens';
import '#game/module/daily/dailyScreens';
import '#game/module/decoration/decorationScreens';
import '#game/module/examination/examinationScreens';
import '#game/module/home/homeScreens';
import '#game/module/life/lifeScreens';
import '#game/module/mainTask/mainTaskScreens';
import '#game/module/out/outScreens';
import '#game/module/pet/petScreens';
import '#game/module/summary/summaryScreens';
import '#game/module/trash/trashScreens';
import '#game/module/upgrade/upgradeScreens';
import '#game/module/working/monthMoneyScreens';
import '#game/module/working/workingScreens';
import '#session/antiAddictionScreens';
