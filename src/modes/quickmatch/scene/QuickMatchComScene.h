#pragma once
#include "match/data/FieldType.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "runtime/object/Ref.h"

class QuickMatchComSceneUI;
namespace QuickMatch {
struct Team;
}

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
    void OnClickLineup(bool isMyTeam);
    void OnSwapped(const QuickMatch::Team& side, bool isChanged);
    void OnClickGameSetting();
    void OnClickContents(Type type);
    void OnClickStart();

    Ref<QuickMatchComSceneUI> subSceneUI;
};
