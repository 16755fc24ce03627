#include "club/ladder/match/MyClubVersusPlacementMatchBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/Packs.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusPlacementMatchBoxUI)

void MyClubVersusPlacementMatchBoxUI::Open(Action<> onMatchMaking) {
    constexpr int depth = 920;
    auto box = MainUI::ActiveUI<MyClubVersusPlacementMatchBoxUI>(
        UI::MyClubVersusPlacementMatchBoxUI, UIResc("MyClubVersus", "MyClubVersusPlacementMatchBoxUI"), depth);
    box->onMatchMaking = std::move(onMatchMaking);
    UIUtil::SetText(box->text_Desc, Texts::placementDecides);
    UIUtil::SetText(box->text_Warning, Texts::leftMatchIsLost);
    UIUtil::SetText(box->text_Skip, Texts::clickToGoOn);
}

void MyClubVersusPlacementMatchBoxUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onMatchMaking();
}
