/*
 * Wraps a MatchStartUI, which Init loads and Apply fills, so Init has to come first.
 */
#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MatchStartUI;
namespace Match {
class DataManager;
}

class TodayMatchStartSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Match::DataManager& match, Action<> onMatchStart);

private:
    Ref<MatchStartUI> matchStartUI;

    FIELDS(UIBase)
};
