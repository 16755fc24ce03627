#pragma once
#include "modes/today/pick/week/Today1PickRankUI.h"
#include "modes/today/scene/TodayModeSubScene.h"
#include "runtime/base/Dates.h"
#include "runtime/object/Ref.h"

class Today1PickLobbySceneUI;

// The player of the day.
class Today1PickLobbyScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;
    void OnMade() override;
    void Enter() override;
    void Exit() override;
    void Adjust() override;
    void OpenRanking(Today1PickRankUI::Users users);  // that he has asked for

private:
    void Refresh();
    void AskForPicks();
    void SendRankPlayer(int tab);

    Ref<Today1PickLobbySceneUI> subSceneUI;
    DateTime shownDay;
    int rankTab = 0;  // of Today1PickRankUI, which he has asked for
};
