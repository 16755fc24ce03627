#pragma once
#include "modes/today/scene/TodayModeSubScene.h"
#include "runtime/object/Ref.h"

class TodayModeMatchPredictSceneUI;

// Calling the winners of today's games, looking at one of them, and playing it.
class TodayModeMatchPredictScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;

    void OnMade() override;
    void Enter() override;
    void Exit() override;
    void Adjust() override;
    void Show();  // the games that it has asked for are here

    void OnPlay(const std::string& gameKey);

private:
    void Refresh();
    static void CloseBoxes();
    void OnSubmit();
    static void OnMatchDetailInfo(const std::string& gameKey);

    Ref<TodayModeMatchPredictSceneUI> subSceneUI;
};
