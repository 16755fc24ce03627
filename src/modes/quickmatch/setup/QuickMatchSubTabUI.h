#pragma once
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "ui/widgets/UnitChoiceUI.h"

// The row above every set-up: whom to play, and the records, statistics and uniforms.
class QuickMatchSubTabUI : public UIBase {
public:
    void Apply(QuickMatchSubSceneX::Type curScene);

    Action<QuickMatchSubSceneX::Type> onClickSubScene;
    Action<> onClickUniform;

private:
    void OnClickMatchRecord();
    void OnClickStatistic();
    void OnClickUniform();

    std::vector<Ref<UnitChoiceUI>> button_SubScenes;  // by QuickMatch::Mode

    FIELDS(UIBase, button_SubScenes)
    METHODS(OnClickMatchRecord, OnClickStatistic, OnClickUniform)
};
