#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipScheduleUI;

// The whole bracket of a championship that is over, and the way to its prizes.
class ChampionshipCustomResultSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Championship::ChampionshipData& data);

    Action<> onReward;

private:
    void OnClickReward();

    Ref<SceneObject> go_Board;
    Ref<ChampionshipScheduleUI> uiSchedule;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickReward)
};
