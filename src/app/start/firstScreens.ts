/** The screens that every player needs before the others have come. Everything in here delays the start. */
import '#app/guide/firstGuideScreens';
import '#game/module/home/firstHomeScreens';
import '#session/userScreens';
