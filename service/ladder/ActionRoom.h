#pragma once
#include "service/duel/ClubRoom.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/Results.h"

namespace Service::Ladder {
// A match of the action ladder: two clubs as they stood when they were brought together, under a rule that both wanted.
class ActionRoom : public Duel::ClubRoom {
public:
    static constexpr auto ladder = LadderType::Action;

    static void Open(Session& player, int64_t host, int innings);

    void OnResultSeen(Session& player, Duel::Side side) override;

private:
    ActionRoom(Server& server, Row<PlayTypeSettingData> rule);

    void DescribeClubs(Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told) const override;
    void Begin(Duel::Room& room) override;
    void Book(const Duel::LiveMatch::Result& result);
    void BookSide(Session& player, const Duel::LiveMatch::Result& result, Duel::Side side);

    Server& server;
    Net::BothSides<Entrant> clubs;
    Net::BothSides<Net::VERSUS_SEASON_RECORDS::Side> seasonRecords;
    Net::BothSides<std::optional<Results::Booked>> booked;
};
}  // namespace Service::Ladder
