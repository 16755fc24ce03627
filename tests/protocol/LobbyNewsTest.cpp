#include "facts/challenge/ChallengeManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/season/SeasonManager.h"
#include "match/data/Exhibition.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "protocol/challenge/ChallengeBrief.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/ContentsLockPackets.h"
#include "runtime/ui/Text.h"
#include "service/lobby/ClosedContentsTBL.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using namespace Net;
using MyClub::LadderType;

namespace {
struct LobbyNews : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        Service::ClosedContentsTBL::Inst().LoadText("");  // as if all were built
        ASSERT_TRUE(Enter());
    }
    MyClubManager& club() { return *DataCenter::Inst::myClubMgr; }
    Shared<MyClub::Season::TeamRankInfo> standing() { return DataCenter::Inst::myClubSeasonMgr->teamRankInfo; }
};
}  // namespace

TEST_F(LobbyNews, ANewPlayerHasNone) {
    OnSend_R_MAINSCENE_SEASON_INFO();
    EXPECT_TRUE(Answered(A_MAINSCENE_SEASON_INFO::id));
    OnSend_R_MAINSCENE_SEASON_TEAM_INFO();
    EXPECT_TRUE(Answered(A_MAINSCENE_SEASON_TEAM_INFO::id));
    OnSend_R_MAINSCENE_VERSUS_ACTION_INFO();
    EXPECT_TRUE(Answered(A_MAINSCENE_VERSUS_ACTION_INFO::id));
    OnSend_R_MAINSCENE_VERSUS_HIGHLIGHT_INFO();
    EXPECT_TRUE(Answered(A_MAINSCENE_VERSUS_HIGHLIGHT_INFO::id));
    OnSend_R_MAINSCENE_RANKERBREAK();
    EXPECT_TRUE(Answered(A_MAINSCENE_RANKERBREAK::id));
    EXPECT_FALSE(club().briefSeasonInfo.isCreate());
    EXPECT_FALSE(standing());
    EXPECT_FALSE(club().ladders.action.expireSeason.isExpire()) << "the week is everybody's";
    EXPECT_TRUE(club().placementMatchRec.IsPlacement(LadderType::Action));
}

TEST_F(LobbyNews, TeamsWithTheSameRecordShareTheirPlace) {
    struct {
        int teamTID, ranking;
        float gameBehind;
    } teams[] = {{1, 1, 0}, {2, 1, 0}, {3, 3, 1}, {4, 1, 2.5}, {5, 4, 5}};
    for (auto& team : teams) {
        club().teamTID = team.teamTID;
        Hear(Net::A_MAINSCENE_SEASON_TEAM_INFO{
            {{{5, 0, 0, 1, 5}, {3, 0, 9, 0, 6}, {4}, {1, 0, 10, 2, 5}, {2, 0, 10, 0, 5}}}});
        ASSERT_TRUE(standing());
        EXPECT_EQ(standing()->ranking, team.ranking) << team.teamTID;
        EXPECT_EQ(standing()->gameBehind, team.gameBehind) << team.teamTID;
    }
    club().teamTID = 77;
    Hear(Net::A_MAINSCENE_SEASON_TEAM_INFO{{{{1, 0, 1, 0, 0}}}});
    EXPECT_FALSE(standing()) << "the club isn't in that league";
}

TEST_F(LobbyNews, ALadderKeepsItsPlacementMatches) {
    Net::A_MAINSCENE_VERSUS_HIGHLIGHT_INFO answer;
    answer.rank = 12;
    answer.remainSec = 60;
    answer.placements = {{2, 1, 30, 4, 3}, {0, 0, 31}, {6, 0, 32}, {-1, 0, 33}, {9}, {1, 0, 34}};
    answer.rankers = {{9, "Kim", 1, 5, 900}};
    Hear(answer);
    auto& matches = club().placementMatchRec;
    EXPECT_EQ(matches.highlight.size(), 5);
    EXPECT_EQ(matches.highlight[1].opTeamTID, 30);
    EXPECT_EQ(matches.highlight[0].result, -1);
    EXPECT_EQ(matches.GetCurrRound(LadderType::Highlight), 2);
    EXPECT_EQ(matches.GetCurrRound(LadderType::Action), 0);
    EXPECT_EQ(club().ladders.highlight.curRank.rank, 12);
    EXPECT_FALSE(club().ladders.highlight.expireSeason.isExpire());
    EXPECT_EQ(club().briefLadderInfo.lstHighlightRankInfo.at(0).userName, "Kim");
    Hear(Net::A_MAINSCENE_VERSUS_HIGHLIGHT_INFO());
    EXPECT_TRUE(club().briefLadderInfo.lstHighlightRankInfo.empty());
    EXPECT_EQ(matches.highlight[1].opTeamTID, 30) << "what doesn't come stays";
}

TEST_F(LobbyNews, ARankerIsAnnounced) {
    Hear(Net::A_MAINSCENE_RANKERBREAK{7, 60, 1, 3, "Lee", {4, 5}});
    auto& weeks = ChallengeManager::Inst().weeks;
    EXPECT_EQ(weeks.mainRanker.rankerAccountName, "Lee");
    EXPECT_TRUE(weeks.markUsers.Contains(5));
    EXPECT_FALSE(weeks.markUsers.Contains(6));
}

TEST_F(LobbyNews, WhatAnOperatorClosesIsClosed) {
    constexpr int storage = 10010200, auctions = 10030300, growth = 90050000;
    store.Run("INSERT INTO closedContents (contents, reason) VALUES (10010000, 'Back at noon')");
    OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
    ASSERT_TRUE(Answered(A_MAINSCENE_CONTENTS_LOCK_LIST::id));
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    EXPECT_TRUE(locks.IsLock(storage));
    EXPECT_EQ(locks.GetLockData(10010000)->customDesc, "Back at noon");
    EXPECT_TRUE(locks.IsLock(auctions)) << "the level doesn't open it yet";
    EXPECT_FALSE(locks.IsLock(growth));
}

TEST_F(LobbyNews, WhoIsInAClosedPartIsLedBack) {
    store.Run("INSERT INTO closedContents (contents, reason) VALUES (10010000, '')");
    MainUI::SettingMessageBoxUI();
    struct {
        int contentsID;
        const char* told;
    } parts[] = {{10010200, "This part of the game is closed right now. We take you back to the lobby."},
                 {10030300, "The market opens at level 3."},
                 {90050000, ""}};
    for (auto& part : parts) {
        OnSend_R_MOVE_CONTENTS(part.contentsID);
        ASSERT_TRUE(Answered(A_LOCK_MOVE_CONTENTS::id));
        std::string told;
        if (MainUI::IsActiveUI(UI::MessageBox))
            told = MainUI::GetUI(UI::MessageBox)->object().FindBelow("message")->Get<Text>()->GetText();
        EXPECT_EQ(told, part.told) << part.contentsID;
        MessageBoxUI::Close(true);
    }
}

// His own locks are those of his last visit to the lobby.
TEST_F(LobbyNews, WhoStepsIntoAPartThatHasJustClosedIsLedBack) {
    store.Run("INSERT INTO closedContents (contents, reason) VALUES (10010000, '')");
    MainUI::SettingMessageBoxUI();
    auto isTold = [] { return MainUI::IsActiveUI(UI::MessageBox); };
    OnSend_N_MISSION_CONTENTS_ENTER<N_MYCLUB_ENTER>();
    OnSend_N_MISSION_CONTENTS_ENTER<N_QUICKMATCH_ENTER>();
    Frames(20);
    EXPECT_FALSE(isTold());
    OnSend_N_MISSION_CONTENTS_ENTER<N_MYCLUB_MANAGEMENT_STAFF_ENTER>();
    EXPECT_TRUE(Until(isTold));
}

TEST_F(LobbyNews, AMatchThatIsClosedStandsStillUntilThePlayerHasReadWhy) {
    MainUI::SettingMessageBoxUI();
    Match::Instance::Initialize(Match::Exhibition().Describe(), nullptr, true);
    bool isLeft = false;
    Match::Instance::gameInterface().OnGameExitToMainMenu.Add([&] { isLeft = true; });
    Hear(Net::E_CONTENTS_LOCK{0, 20000000}, false);
    EXPECT_TRUE(Match::Instance::isPaused);
    EXPECT_FALSE(isLeft);
    MessageBoxUI::Close();
    EXPECT_FALSE(Match::Instance::isPaused);
    EXPECT_TRUE(isLeft);
    Match::Instance::Destroy();
}

TEST_F(LobbyNews, OnlyTheClubsOwnBriefTellsItsRating) {
    Hear(Net::A_SEASON_BRIEF_INFO{{.overall = 71, .totalWin = 3}});
    Hear(Net::A_MAINSCENE_SEASON_INFO{{.overall = 5, .totalWin = 4}});
    EXPECT_EQ(club().briefSeasonInfo.overall, 71);
    EXPECT_EQ(club().briefSeasonInfo.totalWin, 4);
}
