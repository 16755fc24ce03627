#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/Results.h"
#include "service/versus/Rooms.h"

namespace Service::Ladder {
// A match of the action ladder: two clubs as they stood when they were brought together, under a rule that both wanted.
class ActionRoom : public Versus::Mode {
public:
    static constexpr auto ladder = VersusType::Action;

    static void Open(Session& player, int64_t host, int innings);

    void OnJoin(Versus::Room& room, Versus::Side side) override;
    void OnResultSeen(Session& player, Versus::Side side) override;
    bool mayReturn() const override { return true; }

private:
    ActionRoom(Server& server, Row<PlayTypeSettingData> rule);

    Net::E_NETOWRKMATCH_MATCH_ENTER_MYCLUB Describe(const Versus::Room& room) const;
    void Begin(Versus::Room& room);
    void Book(const Versus::LiveMatch::Result& result);
    void BookSide(Session& player, const Versus::LiveMatch::Result& result, Versus::Side side);

    Server& server;
    Row<PlayTypeSettingData> rule;
    int pitchCount = 0;  // of both starters, since a short match begins late
    int stadiumTID = 0, weatherTID = 0, timeTID = 0;
    Net::BothSides<Entrant> clubs;
    Net::BothSides<Net::VERSUS_SEASON_RECORDS::Side> seasonRecords;
    Net::BothSides<std::optional<Results::Booked>> booked;
};
}  // namespace Service::Ladder
