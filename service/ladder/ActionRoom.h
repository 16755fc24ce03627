#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/duel/Rooms.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/Results.h"

namespace Service::Ladder {
// A match of the action ladder: two clubs as they stood when they were brought together, under a rule that both wanted.
class ActionRoom : public Duel::Mode {
public:
    static constexpr auto ladder = LadderType::Action;

    static void Open(Session& player, int64_t host, int innings);

    void OnJoin(Duel::Room& room, Duel::Side side) override;
    void OnResultSeen(Session& player, Duel::Side side) override;
    bool mayReturn(bool) const override { return true; }

private:
    ActionRoom(Server& server, Row<PlayTypeSettingData> rule);

    Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB Describe(const Duel::Room& room) const;
    void Begin(Duel::Room& room);
    void Book(const Duel::LiveMatch::Result& result);
    void BookSide(Session& player, const Duel::LiveMatch::Result& result, Duel::Side side);

    Server& server;
    Row<PlayTypeSettingData> rule;
    int pitchCount = 0;  // of both starters, since a short match begins late
    int stadiumTID = 0, weatherTID = 0, timeTID = 0;
    Net::BothSides<Entrant> clubs;
    Net::BothSides<Net::VERSUS_SEASON_RECORDS::Side> seasonRecords;
    Net::BothSides<std::optional<Results::Booked>> booked;
};
}  // namespace Service::Ladder
