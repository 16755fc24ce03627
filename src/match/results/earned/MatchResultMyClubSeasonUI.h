#pragma once
#include "match/results/earned/IMatchResultPageUI.h"
#include "runtime/object/Record.h"

class Text;
class UnitCardUI;
class UnitItemUI;
class UnitPlayerUI;

// After a game of the season: the pitcher and the batter who learned most, and its gold.
class MatchResultMyClubSeasonUI : public IMatchResultPageUI {
public:
    static constexpr int RESC_TID = 9010;

    class PlayerGroup : public Record {
    public:
        void Apply(const Match::GameReward::EXP* exp) const;

        Ref<UnitCardUI> unit_Card;
        Ref<UnitPlayerUI> unit_Player;
        Ref<Text> label_AddExp;

        FIELDS(Record, unit_Card, unit_Player, label_AddExp)
    };

    void Apply(const Match::DataManager& match) override;

private:
    PlayerGroup ui_Pitcher, ui_Batter;
    Ref<UnitItemUI> unit_ItemUI;
    Ref<Text> label_item;
    Ref<SceneObject> go_NoGameReward;

    FIELDS(IMatchResultPageUI, ui_Pitcher, ui_Batter, unit_ItemUI, label_item, go_NoGameReward)
};
