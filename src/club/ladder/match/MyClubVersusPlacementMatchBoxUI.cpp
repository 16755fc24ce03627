#include "club/ladder/match/MyClubVersusPlacementMatchBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/Packs.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusPlacementMatchBoxUI)
POPUP(MyClubVersusPlacementMatchBoxUI, 91, Popup::Page, 920, UIResc("MyClubVersus", "MyClubVersusPlacementMatchBoxUI"))

void MyClubVersusPlacementMatchBoxUI::Open(Action<> onMatchMaking) {
    auto box = MainUI::Open<MyClubVersusPlacementMatchBoxUI>(UI::MyClubVersusPlacementMatchBoxUI);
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
