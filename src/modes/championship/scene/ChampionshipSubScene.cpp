#include "modes/championship/scene/ChampionshipSubScene.h"

#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/app/ShopEntry.h"

OTHER_POPUPS(ChampionshipCustomRoomCreationBoxUI, ChampionshipLineupBoxUI)

int ChampionshipSubScene::SceneNoOf(Type type) {
    switch (type) {
        case Type::OfficialLobby: return 30010000;
        case Type::CustomLobby: return 30020000;
        case Type::CustomMatchResult: return 30030000;
        case Type::OfficialMatchResult: return 30040000;
        default: return 0;
    }
}

bool ChampionshipSubScene::isBackScene() const {
    using enum ChampionshipSubSceneType;
    return sceneType == CustomLobby || sceneType == CustomRoom || sceneType == OfficialLobby ||
           sceneType == OfficialRoom;
}

void ChampionshipSubScene::Enter() { Shop::Utility::CheckTimeLimit(sceneNo()); }
void ChampionshipSubScene::Exit() {
    MainUI::ShutsUIs();
    // Those two stay when the team that was being set up lay over them.
    for (auto* box : {&UI::ChampionshipLineupBoxUI, &UI::ChampionshipCustomRoomCreationBoxUI}) MainUI::InactiveUI(*box);
}

ChampionshipSceneUI& ChampionshipSubScene::sceneUI() const { return *scene.sceneUI; }
ChampionshipManager& ChampionshipSubScene::champMgr() { return ChampionshipManager::Inst(); }

void ChampionshipSubScene::LeaveCups() { AppScene::Load(SceneType::MainMenuScene, true); }
