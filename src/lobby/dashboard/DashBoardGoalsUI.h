#pragma once
#include "facts/missions/MissionType.h"
#include "ui/UIBase.h"

class AchievementItemUI;

// What the player can reach next: the achievements that he is nearest to, of some kinds or of all. Only his own
// dashboard has them.
class DashBoardGoalsUI : public UIBase {
public:
    void Apply();

private:
    std::vector<MissionType> kinds;
    std::vector<Ref<AchievementItemUI>> rows;

    FIELDS(UIBase, kinds, rows)
};
