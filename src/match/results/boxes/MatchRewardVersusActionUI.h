#pragma once
#include "facts/ladder/LadderType.h"
#include "facts/match/GameReward.h"
#include "ui/UIBase.h"

class Image;
class MatchRewardItemUI;
class UnitItemUI;

// The points and the gold of a match on a ladder, line by line.
class MatchRewardVersusActionUI : public UIBase {
public:
    void SetReward(const Match::GameReward& reward);
    void SetGrade(MyClub::LadderType type, int points, int rank);

private:
    std::vector<Ref<MatchRewardItemUI>> pointUIs, goldUIs;
    Ref<MatchRewardItemUI> pointTotalUI, goldTotalUI;
    Ref<Image> image_Grade;
    Ref<UnitItemUI> unit_Item;

    FIELDS(UIBase, pointUIs, goldUIs, pointTotalUI, goldTotalUI, image_Grade, unit_Item)
};
