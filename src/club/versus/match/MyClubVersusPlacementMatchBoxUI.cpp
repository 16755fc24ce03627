#include "club/versus/match/MyClubVersusPlacementMatchBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusPlacementMatchBoxUI)

void MyClubVersusPlacementMatchBoxUI::Open(Action<> onMatchMaking) {
    constexpr int depth = 920, purpose = 930361, warning = 930362, touchToGoOn = 990711;
    auto box = MainUI::ActiveUI<MyClubVersusPlacementMatchBoxUI>(
        UI::MyClubVersusPlacementMatchBoxUI, UIResc("MyClubVersus", "MyClubVersusPlacementMatchBoxUI"), depth);
    box->onMatchMaking = std::move(onMatchMaking);
    UIUtil::SetText(box->text_Desc, purpose);
    UIUtil::SetText(box->text_Warning, warning);
    UIUtil::SetText(box->text_Skip, touchToGoOn);
}

void MyClubVersusPlacementMatchBoxUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onMatchMaking();
}
