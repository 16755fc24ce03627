#pragma once
#include <gtest/gtest.h>

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/AppTables.h"
#include "runtime/base/Log.h"

// A season without a service. All its games are simulated, the player's with the lineup that the level has for his
// team.
struct WithLeague : testing::Test {
    using SeriesType = MyClub::Season::SeriesType;
    static constexpr int ownTeam = 202001;

    static void SetUpTestSuite() { AppTables::Initialize(); }
    void TearDown() override { EXPECT_EQ(Log::errorCount(), errorsBefore); }

    static MyClub::Season::ScheduleManager& league() { return DataCenter::Inst::myClubSeasonMgr->scheduleMgr; }

    static void Begin(int level) {
        DataCenter::Inst::myClubSeasonMgr = MakeShared<SeasonManager>();
        DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
        UserInfo::Inst().account.accountID = 1;
        league().Start(ownTeam, level, true);
        DataCenter::Inst::myClubMgr->roster =
            RosterFactory::BuildRoster_MyClubSeasonAITeam(league().scheduleInfo.seasonCalendar(), ownTeam);
        league().Reset(SeriesType::PennantRace, 1, MyClub::Season::MatchState::Waiting);
        for (int team : league().scheduleInfo.seasonCalendar().teams()) league().BuildSeasonTeam(team, team == ownTeam);
        league().InitSeasonTeamRecords();
        league().OnNextRound(false);
    }
    // The next so many rounds of the pennant race. After its last one it stays there.
    static bool PlayRounds(int count) {
        for (; count > 0; --count) {
            if (!league().ApplyRoundFinish(false) || !league().ApplyRoundResult()) return false;
            if (league().roundNumber() == league().pennantRace.maxRoundNumber()) return count == 1;
            league().Next(SeriesType::PennantRace, league().roundNumber() + 1, true);
            league().OnNextRound(true);
        }
        return true;
    }

    int errorsBefore = Log::errorCount();
};
