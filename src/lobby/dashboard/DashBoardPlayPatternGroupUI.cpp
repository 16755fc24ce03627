#include "lobby/dashboard/DashBoardPlayPatternGroupUI.h"

#include "lobby/profile/UserInfoPlayPatternUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardPlayPatternGroupUI)

void DashBoardPlayPatternGroupUI::Apply() {
    DashBoardContentUI::Apply();
    quickMatch->Clear();
    quickMatch->Apply(Match::GameMode::QuickMatch);
    myClub->Clear();
    myClub->Apply(Match::GameMode::MyClub);
}
