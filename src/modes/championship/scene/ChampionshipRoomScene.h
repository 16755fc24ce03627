#pragma once
#include "account/UserInfo.h"
#include "facts/championship/ChampionshipManager.h"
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

    void OnMade() override {
        Follow(
            this, [this] { Refresh(); }, ChampionshipManager::changed);
        Follow(
            this, [this] { OnAccountChanged(); }, UserInfo::changed);
    }
    void Exit() override {
        if (IsInHall()) Net::GProtocol::OnSend_N_CHAMP_SCENE_OUT();
        ChampionshipSubScene::Exit();
    }
    void Show() override {
        subSceneUI->SetActive(true);
        isNew = true;
    }

protected:
    // Once he is out of it, it stays as it was behind the box that says so.
    void Refresh() {
        if (subSceneUI->isActive() && champMgr().isJoinRoom()) subSceneUI->Apply(std::exchange(isNew, false));
    }
    virtual void OnAccountChanged() { Refresh(); }
    void Open(ChampionshipSceneUI::UIType ui, int title) {
        ChampionshipSubScene::Enter();
        subSceneUI = sceneUI().ActiveSubSceneUI<RoomUI>(ui, false);
        MainTopUI::Active(title);
    }
    static bool IsInHall() { return NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER); }

    Ref<RoomUI> subSceneUI;

private:
    bool isNew = false;  // its pages open where the player himself is
};
