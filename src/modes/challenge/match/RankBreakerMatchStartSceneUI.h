#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MatchStartUI;
namespace Match {
class DataManager;
}

// Who meets whom, before a match against a ranker.
class RankBreakerMatchStartSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Match::DataManager& matchDataMgr);

    Action<> onMatchStart;

private:
    Ref<MatchStartUI> uiStart;

    FIELDS(UIBase)
};
