#pragma once
#include "facts/season/SeasonManager.h"
#include "ui/UIBase.h"

class Text;

// A plainer loading screen, which follows the season's load by itself.
class MyClubSeasonLoadSceneUI : public UIBase {
public:
    void Loading() { isLoading = true; }

protected:
    void OnStep() override;

private:
    Ref<Text> text_State;
    SeasonLoadState curLoadState = SeasonLoadState::Failed;
    bool isLoading = false;

    FIELDS(UIBase, text_State)
};
