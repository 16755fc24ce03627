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

    Action<> onOpenHelpPopup, onOpenRewardConfirmPopup;

private:
    void OnClickHelpButton();
    void OnClickRewardConfirmButton();

    Ref<SceneObject> go_Board;
    Ref<ChampionshipScheduleUI> uiSchedule;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickHelpButton, OnClickRewardConfirmButton)
};
