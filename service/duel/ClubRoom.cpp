#include "service/duel/ClubRoom.h"

#include "facts/match/StadiumTables.h"
#include "facts/match/TimeSettingTBL.h"
#include "runtime/base/Random.h"

namespace Service::Duel {
ClubRoom::ClubRoom(Row<PlayTypeSettingData> rule, Random& chance)
    : rule(rule),
      pitchCount(chance.Int(rule->minPitchCount, rule->maxPitchCount + 1)),
      weatherTID(WeatherSettingTBL::GetRadomData()->TID),
      timeTID(TimeSettingTBL::GetRadomData()->TID) {}

void ClubRoom::OnJoin(Room& room, Side side) {
    if (room.match) return room.seats[side].game->Send(Describe(room));  // he is back, or late
    if (!room.isFull()) return;
    room.TellBoth(Describe(room));
    Begin(room);
}

Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB ClubRoom::Describe(const Room& room) const {
    Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB told;
    told.innings = uint8_t(rule->innings);
    told.stadiumTID = stadiumTID;
    told.weatherTID = weatherTID;
    told.timeTID = timeTID;
    told.inning = uint8_t(room.match ? room.match->book.standing.inning : rule->startInning);
    DescribeClubs(told);
    return told;
}
}  // namespace Service::Duel
