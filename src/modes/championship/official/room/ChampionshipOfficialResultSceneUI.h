#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipScheduleUI;

// The whole bracket of an official championship that is over.
class ChampionshipOfficialResultSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Championship::ChampionshipData& data);

    Action<> onOpenHelpPopup, onOpenRewardConfirmPopup, onReward;

private:
    void OnClickHelpButton();
    void OnClickRewardConfirmButton();
    void OnClickReward();

    Ref<SceneObject> go_Board;
    Ref<ChampionshipScheduleUI> uiSchedule;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickHelpButton, OnClickRewardConfirmButton, OnClickReward)
};
