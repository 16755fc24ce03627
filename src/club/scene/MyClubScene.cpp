#include "club/scene/MyClubScene.h"

#include <algorithm>
#include <array>

#include "club/scene/MyClubSubTabUI.h"
#include "club/season/flow/MyClubSeasonLoadScene.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubScene)
POPUP(MyClubScene, 158, Popup::Page, 1, UIResc(10000))

void MyClubScene::OnStarted() {
    sceneDataBase = std::make_unique<MyClubSceneDataBase>();
    Open(UI::MyClubScene);
    sceneUI->subTabUI->onClickTab = Bind(this, [this](SubScene type) { ChangeSubScene(type); });
    ChangeSubScene(SubScene::Load);
}

void MyClubScene::OnRemoved() {
    ModeScene::OnRemoved();
    sceneDataBase.reset();
}

void MyClubScene::RefreshSubScene(SubScene type) {
    if (auto current = Current(); current && current->sceneType == type) current->Refresh();
}

// Standings and records need the season loaded, and lead back to its hub.
void MyClubScene::ChangeSubScene(int subSceneType) {
    const auto type = SubScene(subSceneType);
    if (currentType() == SubScene::Create) return;  // the club comes first
    if (type != SubScene::SeasonInfo && type != SubScene::SeasonRecord) return ChangeSubScene(type, true);
    if (currentType() == SubScene::SeasonLoad) return;
    std::static_pointer_cast<MyClubSeasonLoadScene>(sceneMgr.Find(SubScene::SeasonLoad))->pageAsked = type;
    ChangeSubScene(SubScene::SeasonLoad);
}

// Not on its ladders, and not on the way into a match of theirs or into the season.
bool MyClubScene::TakesInvitations() {
    using enum SubScene;
    constexpr std::array busy{VersusHighlight, VersusAction, VersusMatchStart, SeasonLoad};
    return std::ranges::find(busy, currentType()) == busy.end();
}

void MyClubScene::ShowTabs(SubScene current) { sceneUI->subTabUI->Apply(current); }
