/*
 * Declares the box for a season game, with the settings a caller fills in and the record that
 * draws one team's score.
 */
#pragma once
#include "cards/items/ItemUnit.h"
#include "match/results/boxes/ResultBoxUI.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Record.h"

class Text;
class UnitTeamUI;

// A game of the season in short: its score and its reward.
class MatchRewardSeasonUI : public ResultBoxUI {
public:
    // The order matters, as Apply turns the value into a colour state by adding it to Custom0.
    NESTED_ENUM(Result, WIN, DRAW, LOSE)

    struct SetInfo {
        // Swap the arguments to get the other team's result.
        static Result GetResult(int userScore, int otherScore);

        int awayTeamTID = 0, awayScore = 0, homeTeamTID = 0, homeScore = 0;
        bool isUserAway = false;
        ItemUnits rewardItems;  // the first is shown
    };

    class TeamScore : public Record {
    public:
        void Apply(int teamTID, int score, Result result) const;

        Ref<UnitTeamUI> unit_team;
        Ref<Text> text_Score;

        FIELDS(Record, unit_team, text_Score)
    };

    void Apply(const SetInfo& settings);

private:
    // Makes the back key play the cancel sound, as the close button does.
    bool isBackKeyHeard() const override { return true; }

    TeamScore awayScoreUI, homeScoreUI;
    Ref<Text> text_Result, text_Reward;

    FIELDS(ResultBoxUI, awayScoreUI, homeScoreUI, text_Result, text_Reward)
};
