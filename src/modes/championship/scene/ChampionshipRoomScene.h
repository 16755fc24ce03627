#pragma once
#include "foundation/app/RefreshUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "net/NetworkManager.h"
#include "protocol/championship/Matches.h"
#include "ui/topbar/MainTopUI.h"

// The room of a championship, from its first day to the trophy. It is seen once the service has told of it; RoomUI is
// its screen.
template <class RoomUI>
class ChampionshipRoomScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Exit() override {
        RefreshUI::Remove(RefreshKey::UserInfo, +sceneType);
        if (IsInHall()) Net::GProtocol::OnSend_N_CHAMP_SCENE_OUT();
        ChampionshipSubScene::Exit();
    }
    void Apply() override {
        subSceneUI->SetActive(true);
        subSceneUI->Apply(true);
    }
    void Refresh() override {
        if (subSceneUI->isActive()) subSceneUI->Apply(false);
    }

protected:
    void Open(ChampionshipSceneUI::UIType ui, int title, Action<> onAccountChanged) {
        ChampionshipSubScene::Enter();
        subSceneUI = sceneUI().ActiveSubSceneUI<RoomUI>(ui, false);
        MainTopUI::Active(title);
        RefreshUI::Add(std::move(onAccountChanged), RefreshKey::UserInfo, +sceneType);
    }
    static bool IsInHall() { return NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER); }

    Ref<RoomUI> subSceneUI;
};
