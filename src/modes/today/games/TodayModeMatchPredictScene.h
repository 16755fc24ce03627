#pragma once
#include "modes/today/scene/TodayModeSubScene.h"
#include "runtime/object/Ref.h"

class TodayModeMatchPredictSceneUI;

// Calling the winners of today's games, looking at one of them, and playing it.
class TodayModeMatchPredictScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;

    void Enter() override;
    void Exit() override;
    void Apply() override;   // the games were told
    void Adjust() override;  // the day goes on

    void OnPlay(const std::string& gameKey);

private:
    static void CloseBoxes();
    void OnSubmit();
    static void OnMatchDetailInfo(const std::string& gameKey);

    Ref<TodayModeMatchPredictSceneUI> subSceneUI;
};
