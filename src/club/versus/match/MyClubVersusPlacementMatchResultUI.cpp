#include "club/versus/match/MyClubVersusPlacementMatchResultUI.h"

#include "facts/versus/Versus.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusPlacementMatchResultUI)

void MyClubVersusPlacementMatchResultUI::Open(MyClub::VersusType type, int point, int rank, Action<> onClose) {
    constexpr int depth = 920;
    auto box = MainUI::ActiveUI<MyClubVersusPlacementMatchResultUI>(
        UI::MyClubVersusPlacementMatchResultUI, UIResc("MyClubVersus", "MyClubVersusPlacementMatchResultUI"), depth);
    box->onClose = std::move(onClose);
    box->Apply(type, point, rank);
}

void MyClubVersusPlacementMatchResultUI::Apply(MyClub::VersusType type, int point, int rank) const {
    constexpr int points = 930264;
    MyClub::VersusRank placed;
    placed.SetRank(+type, rank, point);
    MyClub::Utility::SetVersusGradeIcon(placed.grade, img_Grade);
    UIUtil::SetText(txt_Grade, MyClub::Utility::GetVersusGradeName(placed.grade));
    UIUtil::SetText(txt_Point, points, point);
}

void MyClubVersusPlacementMatchResultUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    onClose();
}
