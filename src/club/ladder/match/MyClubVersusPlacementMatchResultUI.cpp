#include "club/ladder/match/MyClubVersusPlacementMatchResultUI.h"

#include "facts/ladder/Ladders.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusPlacementMatchResultUI)
POPUP(MyClubVersusPlacementMatchResultUI, 92, Popup::Page, 920,
      UIResc("MyClubVersus", "MyClubVersusPlacementMatchResultUI"))

void MyClubVersusPlacementMatchResultUI::Open(MyClub::LadderType type, int point, int rank, Action<> onClose) {
    auto box = MainUI::Open<MyClubVersusPlacementMatchResultUI>(UI::MyClubVersusPlacementMatchResultUI);
    box->onClose = std::move(onClose);
    box->Apply(type, point, rank);
}

void MyClubVersusPlacementMatchResultUI::Apply(MyClub::LadderType type, int point, int rank) const {
    MyClub::LadderRank placed;
    placed.SetRank(+type, rank, point);
    MyClub::Utility::SetLadderGradeIcon(placed.grade, img_Grade);
    UIUtil::SetText(txt_Grade, MyClub::Utility::GetLadderGradeName(placed.grade));
    UIUtil::SetText(txt_Point, Texts::placementPoints, point);
}

void MyClubVersusPlacementMatchResultUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    onClose();
}
