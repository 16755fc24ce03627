#pragma once
#include "cards/records/BatterRecord.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/MailPackets.h"
#include "runtime/base/Clock.h"
#include "tests/club/Club.h"

// A club against the rankers of the week, through the real requests. Its matches are reported as the game would, but
// not played.
struct WithChallenge : WithClub {
    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 14, 12, 0));  // a Thursday
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        claimed[Net::E_RANKBREAKER_MATCHINFO::id] = [this](PacketRead& packet) {
            match = ReadFields<Net::E_RANKBREAKER_MATCHINFO>(packet);
            return Net::Result::OK();
        };
        claimed[Net::E_RANKBREAKER_REWARD::id] = [this](PacketRead& packet) {
            told.push_back(ReadFields<Net::E_RANKBREAKER_REWARD>(packet));
            return Net::Result::OK();
        };
    }

    static void Days(int days) { Clock::MoveDate(TimeSpan::FromDays(days)); }

    Net::A_RANKBREAKER_LIST List() { return Ask<Net::A_RANKBREAKER_LIST>(Net::R_RANKBREAKER_LIST()); }
    static const Net::A_RANKBREAKER_LIST::Ranker* Today(const Net::A_RANKBREAKER_LIST& list) {
        for (auto& ranker : list.rankers)
            if (ranker.day.weekDay == list.todayWeekDay) return &ranker;
        return nullptr;
    }

    Net::A_RANKBREAKER_START Start(int rankerUID, int ticketUID = 0) {
        auto answer = Ask<Net::A_RANKBREAKER_START>(Net::R_RANKBREAKER_START{rankerUID, ticketUID});
        if (code == Net::ReturnCode::S_SUCCESS) Answered(Net::E_RANKBREAKER_MATCHINFO::id);
        return answer;
    }
    // The last play of a match that was won by so many home runs, all by one player in one half.
    void ReportWin(int runs) {
        Net::N_RANKBREAKER_MATCH_TURNEND last;
        last.inning = 9;
        last.inningType = match.userSide;
        last.inningScore = int16_t(runs);
        for (auto& card : match.sides.players[match.userSide])
            if (card.places.batterSlot == 3)
                last.records.batters[match.userSide] = {{card.cardTID, +BatterRecordType::Homerun, uint8_t(runs)}};
        if (match.userSide) {
            last.count.outs = 0;
        } else {
            Net::Send(last);
            last = {};
            last.inning = 9;
            last.inningType = 1;
            last.count.outs = 3;
        }
        Net::Send(last);
        PlayAWhile();
    }
    Net::A_RANKBREAKER_END End() { return Ask<Net::A_RANKBREAKER_END>(Net::R_RANKBREAKER_END()); }
    Net::A_RANKBREAKER_END Win(int rankerUID, int runs) {
        Start(rankerUID);
        ReportWin(runs);
        return End();
    }

    int letters() { return *store.Value<int>("SELECT count(*) FROM letter WHERE account = ?", account()); }

    Net::E_RANKBREAKER_MATCHINFO match;
    std::vector<Net::E_RANKBREAKER_REWARD> told;
};
