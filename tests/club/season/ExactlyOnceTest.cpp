#include "facts/season/tables/SeasonRewardTables.h"
#include "net/Request.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "runtime/base/Clock.h"
#include "tests/club/ServiceProcess.h"
#include "tests/club/season/OwnGame.h"

using namespace Net::GProtocol;

namespace {
// A game counts exactly once, whoever is killed and when.
struct ExactlyOnce : WithOwnGame {
    static constexpr int ticketsAtFirst = 30;
    enum Request { Gate, Opening, Report, OtherRecords, Booking, Requests };

    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        WithOwnGame::SetUp();
        ASSERT_TRUE(Begin(ticketsAtFirst));
        goldAtFirst = money(MoneyType::Gold);
    }

    // Plays a round until that request is on its way.
    void PlayUpTo(int last) {
        OnSend_R_SEASON_HIGHLIGHT_PLAY();
        if (last == Gate) return;
        ASSERT_TRUE(Answered(Net::A_SEASON_HIGHLIGHT_PLAY::id));
        OnSend_R_SEASON_MATCH_START(Match::PlayType::Quick, {}, ticketUID, true);
        if (last == Opening) return;
        ASSERT_TRUE(Answered(Net::A_SEASON_MATCH_START::id));
        PlayQuickly();
        if (last == Report) return;
        if (last == OtherRecords) {  // not those of the games that will count
            Net::Send(Net::N_SEASON_MATCH_END());
            return;
        }
        ASSERT_TRUE(league().ApplyRoundFinish(true));
        OnSend_R_SEASON_MATCH_END();
    }
    // As the player would after a restart, unless the round was booked already.
    void SeeThrough(int round) {
        ExpectSoundBooks();
        if (league().roundNumber() == round) {
            if (!league().scheduleInfo.isMatchPlaying()) {
                ASSERT_TRUE(Open());
                PlayQuickly();
            } else if (auto resumed = Resume(); !isMatchOver(resumed)) {
                ASSERT_TRUE(resumed.isOK());
                PlayQuickly();
            }
            ASSERT_TRUE(FinishRound());
        }
        ASSERT_TRUE(Restart());
        ASSERT_EQ(league().roundNumber(), round + 1);
        ExpectSoundBooks();
    }

    static void ExpectRecordsOfItsGames(const MyClub::Season::Team& team) {
        SCOPED_TRACE(team.teamTID);
        int runs = 0;
        for (auto& game : league().pennantRace.matchSchedule.matchInfos)
            if (game->Has(team.teamTID)) runs += game->GetTeamScoreByTeamTID(team.teamTID);
        auto& total = team.recordInfo.totalRecord;
        EXPECT_EQ(team.recordInfo.GetTeamBatterRecord().record, total.batterRecords.record);
        EXPECT_EQ(team.recordInfo.GetTeamPitcherRecord().record, total.pitcherRecords.record);
        EXPECT_EQ(total.batterRecords.GetRecord(BatterRecordType::Runs), runs);
        EXPECT_EQ(total.pitcherRecords.GetRecord(PitcherRecordType::Win), team.rankInfo->winCount);
        EXPECT_EQ(total.pitcherRecords.GetRecord(PitcherRecordType::Lose), team.rankInfo->loseCount);
    }
    void ExpectSoundBooks() {
        const int rounds = league().roundNumber() - 1;
        int wins = 0, losses = 0;
        for (auto& team : league().teamMgr.teams) {
            EXPECT_EQ(team->rankInfo->gameCount(), rounds);
            wins += team->rankInfo->winCount;
            losses += team->rankInfo->loseCount;
            ExpectRecordsOfItsGames(*team);
        }
        EXPECT_EQ(wins, losses);

        using Result = SeasonResultGameData;
        auto gold = [](int result) { return SeasonResultGameTBL::GetData(1, Net::playedQuickly, result)->goldValue; };
        auto& own = *league().userTeam()->rankInfo;
        EXPECT_EQ(
            money(MoneyType::Gold) - goldAtFirst,
            own.winCount * gold(Result::win) + own.drawCount * gold(Result::draw) + own.loseCount * gold(Result::lose));
        EXPECT_EQ(ItemManager::Inst().GetItemByUID(ticketUID)->itemCount(),
                  ticketsAtFirst - rounds - league().scheduleInfo.isMatchPlaying());
    }

    int64_t goldAtFirst = 0;
};
}  // namespace

TEST_F(ExactlyOnce, WhenTheGameIsKilledAfterAnyRequest) {
    for (int last = Gate; last < Requests && !HasFailure(); ++last) {
        SCOPED_TRACE(last);
        const int round = league().roundNumber();
        PlayUpTo(last);
        ASSERT_TRUE(Restart());
        EXPECT_EQ(league().roundNumber(), round + (last == Booking));
        SeeThrough(round);
    }
}

// Sooner and later, so that some kills come before the service has read the request, some while it works, some after.
TEST_F(ExactlyOnce, WhenTheServiceIsKilledAfterAnyRequest) {
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start() && Load());
    for (int last = Gate; last < Requests; ++last)
        for (useconds_t grace : {0, 4'000, 60'000}) {
            SCOPED_TRACE(testing::PrintToString(std::pair(last, grace)));
            const int round = league().roundNumber();
            PlayUpTo(last);
            Frames(1);
            usleep(grace);
            service.Kill();
            ASSERT_TRUE(service.Start() && Load());
            SeeThrough(round);
            if (HasFailure()) return;
        }
}

TEST_F(ExactlyOnce, WhenItsEndIsToldTwice) {
    PlayUpTo(Booking);
    ASSERT_TRUE(Answered(Net::A_SEASON_MATCH_END::id));
    ASSERT_TRUE(OnSend_R_SEASON_MATCH_END().isOK());
    EXPECT_EQ(Code(Net::A_SEASON_MATCH_END::id), Net::ReturnCode::E_MATCHROOM_NOT_FOUND_MATCH);
    ASSERT_TRUE(Restart());
    EXPECT_EQ(league().roundNumber(), 2);
    ExpectSoundBooks();
}

TEST_F(ExactlyOnce, WhenMidnightPassesMeanwhile) {
    const auto midnight = [] { Clock::MoveDate(TimeSpan::FromDays(1)); };
    for (int round = 1; round <= 3; ++round) {
        ASSERT_TRUE(Open());
        midnight();
        PlayQuickly(midnight);
        ASSERT_TRUE(FinishRound());
        ExpectSoundBooks();
        ASSERT_TRUE(Restart());
        ASSERT_EQ(league().roundNumber(), round + 1);
        ExpectSoundBooks();
    }
}
