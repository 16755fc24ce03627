#pragma once
#include "match/data/FieldType.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "runtime/object/Ref.h"

class QuickMatchComSceneUI;

// The player sets up a match against the computer, and starts it.
class QuickMatchComScene : public QuickMatchSubSceneX {
public:
    using QuickMatchSubSceneX::QuickMatchSubSceneX;
    void Enter() override;
    void Exit() override;

private:
    void Connect(QuickMatchComSceneUI& screen);
    void SetUpNewMatch();
    void Redraw();
    void RefreshUserInfo();
    void OnSelectedTeam(FieldType field, int quickTeamTID);
    void OnClickGameSetting();
    void OnClickContents(Type type);
    void OnClickStart();

    Ref<QuickMatchComSceneUI> subSceneUI;
};
