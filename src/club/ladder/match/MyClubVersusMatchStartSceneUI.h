#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MatchStartUI;
namespace Match {
class DataManager;
}
namespace MyClub {
struct LadderMatchInfo;
}

class MyClubVersusMatchStartSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Match::DataManager& dataMgr, const MyClub::LadderMatchInfo& match, Action<> onMatchStart);

private:
    Ref<SceneObject> go_Root;
    Ref<MatchStartUI> matchStartUI;

    FIELDS(UIBase, go_Root)
};
