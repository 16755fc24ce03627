#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "service/duel/Rooms.h"

class Random;

namespace Service::Duel {
// Two clubs whom the service has brought together. Nothing is left to settle: they play as soon as both are there, and
// who leaves may come back.
class ClubRoom : public Mode {
public:
    void OnJoin(Room& room, Side side) override;
    bool mayReturn(bool) const override { return true; }

protected:
    ClubRoom(Row<PlayTypeSettingData> rule, Random& chance);

    const Row<PlayTypeSettingData> rule;
    const int pitchCount;  // of both starters, since a short match begins late
    int stadiumTID = 0;

private:
    virtual void DescribeClubs(Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told) const = 0;
    virtual void Begin(Room& room) = 0;

    Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB Describe(const Room& room) const;

    const int weatherTID, timeTID;
};
}  // namespace Service::Duel
