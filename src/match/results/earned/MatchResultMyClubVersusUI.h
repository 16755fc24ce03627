#pragma once
#include "facts/ladder/LadderType.h"
#include "match/results/earned/IMatchResultPageUI.h"

class BusinessEventTagUI;
class Text;
class UILabel;
class UnitItemUI;

// After a match on a ladder: points, gold and items, or how far the placement has come.
class MatchResultMyClubVersusUI : public IMatchResultPageUI {
public:
    static constexpr int RESC_TID = 9009;

    void Init() override;
    void Apply(const Match::DataManager& match) override;

private:
    void ShowFilm();
    void ApplyRanked(const Match::GameReward& reward);
    void ApplyGold(const Match::GameReward& reward);
    void ApplyItems(const Match::GameReward& reward);

    Ref<SceneObject> go_RankMatchPoint, go_RankMatchReward, go_RankEmptyReward, go_PlacementPoint, go_PlacementReward;
    Ref<Text> label_Point, label_Reward, label_Placement, label_Ad_Reward;
    Ref<UILabel> label_AddPoint;
    Ref<UnitItemUI> unit_Reward, unit_Ad_Reward;
    std::vector<Ref<UnitItemUI>> unit_Simulation_Reward;
    Ref<BusinessEventTagUI> ui_EventTag;
    MyClub::LadderType ladder = MyClub::LadderType::Action;

    FIELDS(IMatchResultPageUI, go_RankMatchPoint, go_RankMatchReward, go_RankEmptyReward, go_PlacementPoint,
           go_PlacementReward, label_Point, label_Reward, label_Placement, label_Ad_Reward, label_AddPoint, unit_Reward,
           unit_Ad_Reward, unit_Simulation_Reward, ui_EventTag)
};
