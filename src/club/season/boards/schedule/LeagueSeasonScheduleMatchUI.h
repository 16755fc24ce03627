#pragma once
#include <span>

#include "facts/season/schedule/MatchSchedule.h"
#include "ui/UIBase.h"

class Text;
class UnitTeamUI;

// A game: who plays whom, and once it is over its score.
class LeagueSeasonScheduleMatchUI : public UIBase {
public:
    void Apply(const MyClub::Season::MatchInfo& game, int userTeamTID);
    // One game to each slot; those that are left over are hidden.
    static void Fill(std::span<const Ref<LeagueSeasonScheduleMatchUI>> slots,
                     std::span<const Shared<MyClub::Season::MatchInfo>> games, int userTeamTID);

private:
    void OnClickClub(bool isHome);

    int awayTeamTID = 0, homeTeamTID = 0;
    Ref<UnitTeamUI> unit_Away, unit_Home;
    Ref<SceneObject> go_MatchBefore, go_AwayUserTeam, go_HomeUserTeam;
    Ref<Text> text_Score, text_Round;

    FIELDS(UIBase, unit_Away, unit_Home, go_MatchBefore, go_AwayUserTeam, go_HomeUserTeam, text_Score, text_Round)
    METHODS(OnClickClub)
};
