#pragma once
#include "cards/records/BatterRecord.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "net/Request.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "protocol/packets/MailPackets.h"
#include "protocol/packets/PlacementPackets.h"
#include "runtime/base/Clock.h"
#include "tests/club/Club.h"

// A club on the ladders, through the real requests. Its matches are reported as the game would, but not played.
struct WithLadder : WithClub {
    using LadderType = MyClub::LadderType;
    static constexpr int week = 7 * 24 * 3600;

    virtual DateTime Begin() const { return DateTime::Of(2026, 5, 12, 12, 0); }  // a Tuesday
    void SetUp() override {
        Clock::DriveByFrames(Begin());
        WithClub::SetUp();
        ASSERT_TRUE(Found());
    }

    // What the service says by itself, from now on.
    template <class Event>
    void Listen(std::vector<Event>& heard) {
        claimed[Event::id] = [&](PacketRead& packet) {
            heard.push_back(ReadFields<Event>(packet));
            return Net::Result::OK();
        };
    }

    Net::A_VERSUS_HIGHLIGHT_INFO Info() { return Ask<Net::A_VERSUS_HIGHLIGHT_INFO>(Net::R_VERSUS_HIGHLIGHT_INFO()); }

    // One placement match; the club is at home.
    Net::A_VERSUS_PLACEMENT_MATCH_END PlayPlacement(int ownRuns, int otherRuns,
                                                    LadderType type = LadderType::Highlight) {
        const auto ladder = uint8_t(type);
        Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(Net::R_VERSUS_PLACEMENT_MATCH_START{{ladder}});
        EXPECT_EQ(code, Net::ReturnCode::S_SUCCESS);
        PlayAWhile();
        const int number = *store.Value<int>("SELECT max(match) FROM ladderPlacement WHERE ladder = ?", ladder);
        return Ask<Net::A_VERSUS_PLACEMENT_MATCH_END>(Net::R_VERSUS_PLACEMENT_MATCH_END{
            ladder, 1, MyClubPlacementMatchTeamTBL::GetDatas(number)[0].teamTID, int16_t(otherRuns), int16_t(ownRuns)});
    }
    void Place(int wins = 5, LadderType type = LadderType::Highlight) {
        for (int match = 0; match < 5; ++match) PlayPlacement(match < wins ? 5 : 1, 2, type);
    }

    Net::A_VERSUS_HIGHLIGHT_Q_JOIN Join() {
        return Ask<Net::A_VERSUS_HIGHLIGHT_Q_JOIN>(Net::R_VERSUS_HIGHLIGHT_Q_JOIN{.retryCount = 1});
    }
    static size_t SideOf(const Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match) { return match.teams[1].userID == account(); }

    // To its end, with these scores. Each side's runs come in its first inning.
    void Report(const Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match, int ownRuns, int otherRuns) {
        Net::N_VERSUS_HIGHLIGHT_INGAME_SKIPPED told;
        told.inning = ownRuns == otherRuns ? 12 : 9;
        told.inningType = 1;
        told.count.outs = 3;
        told.inningScores[SideOf(match)][0] = int16_t(ownRuns);
        told.inningScores[!SideOf(match)][0] = int16_t(otherRuns);
        Net::Send(told);
        PlayAWhile();
    }
    Net::R_VERSUS_HIGHLIGHT_MATCH_END EndOf(const Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match, int ownRuns, int otherRuns) {
        Net::R_VERSUS_HIGHLIGHT_MATCH_END end;
        const size_t own = SideOf(match);
        end.userSide = uint8_t(own);
        end.awayScore = int16_t(own ? otherRuns : ownRuns);
        end.homeScore = int16_t(own ? ownRuns : otherRuns);
        for (auto& card : match.sides.players[own])
            if (card.places.batterSlot < 9) {
                auto& record = end.batters.emplace_back(card.cardUID);
                record.values[+BatterRecordType::Game] = 1;
                record.values[+BatterRecordType::Bat] = 4;
                record.values[+BatterRecordType::Homerun] = card.places.batterSlot == 3;
            }
        return end;
    }
    Net::A_VERSUS_HIGHLIGHT_MATCH_END End(const Net::R_VERSUS_HIGHLIGHT_MATCH_END& end) {
        return Ask<Net::A_VERSUS_HIGHLIGHT_MATCH_END>(end);
    }
    Net::A_VERSUS_HIGHLIGHT_MATCH_END Play(int ownRuns, int otherRuns) {
        const auto match = Join();
        EXPECT_EQ(code, Net::ReturnCode::S_SUCCESS);
        Report(match, ownRuns, otherRuns);
        return End(EndOf(match, ownRuns, otherRuns));
    }
    static void Wait(double seconds) { Clock::MoveDate(TimeSpan::FromSeconds(seconds)); }
};
