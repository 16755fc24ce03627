#include "lobby/dashboard/DashBoardPlayPatternGroupUI.h"

#include "lobby/profile/UserInfoPlayPatternUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardPlayPatternGroupUI)

void DashBoardPlayPatternGroupUI::Init() {
    DashBoardContentUI::Init();
    quickMatch->Init();
    myClub->Init();
}

void DashBoardPlayPatternGroupUI::Apply() {
    SetContents();
    quickMatch->Clear();
    quickMatch->Apply(Match::GameMode::QuickMatch);
    myClub->Clear();
    myClub->Apply(Match::GameMode::MyClub);
}
