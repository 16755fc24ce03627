#include "club/creation/MyClubCreateGreetingBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MyClubCreateGreetingBoxUI)

void MyClubCreateGreetingBoxUI::Open() {
    constexpr int greeting = 10062, depth = 920;
    MainUI::ActiveUI<MyClubCreateGreetingBoxUI>(UI::MyClubCreateGreetingBoxUI, UIResc(greeting), depth);
}

bool MyClubCreateGreetingBoxUI::Shuts() {
    SetActive(false);
    return true;
}

void MyClubCreateGreetingBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Shuts();
}
