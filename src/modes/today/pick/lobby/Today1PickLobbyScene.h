#pragma once
#include "modes/today/scene/TodayModeSubScene.h"
#include "protocol/DataGlobalProtocol.h"
#include "runtime/base/Dates.h"
#include "runtime/object/Ref.h"

class Today1PickLobbySceneUI;

// The player of the day.
class Today1PickLobbyScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;
    void Enter() override;
    void Exit() override;
    void Apply() override;
    void Adjust() override;

private:
    void AskForPicks();
    void SendRankPlayer(int tab);
    void OnChosen(const Net::Result& result);
    void OnRanking(const Net::Result& result);

    Ref<Today1PickLobbySceneUI> subSceneUI;
    DataGlobalProtocol::Listeners answers;
    DateTime shownDay;
    int rankTab = 0;  // of Today1PickRankUI, which he has asked for
};
