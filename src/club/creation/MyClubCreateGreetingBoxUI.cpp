#include "club/creation/MyClubCreateGreetingBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MyClubCreateGreetingBoxUI)
POPUP(MyClubCreateGreetingBoxUI, 116, Popup::Page, 920, UIResc(10062))

void MyClubCreateGreetingBoxUI::Open() { MainUI::Open<MyClubCreateGreetingBoxUI>(UI::MyClubCreateGreetingBoxUI); }

void MyClubCreateGreetingBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Shuts();
}
