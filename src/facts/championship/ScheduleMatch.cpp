/*
 * Works out once, from a match and the bracket's users, what both seats show and why one is empty.
 * The seats are filled first, because isForfeited reads them.
 */
#include "facts/championship/ScheduleMatch.h"

#include "facts/championship/ChampionshipUtility.h"

namespace Championship {
ScheduleMatch::ScheduleMatch(const ChampionshipData& data, const RoundMatch& match) : isEnded(match.isMatchEnd()) {
    const RoomInfo& room = *data.roomInfo;
    const int seeds[] = {match.topSeedNo, match.botSeedNo}, scores[] = {match.topScore, match.botScore};
    for (Side side : {Top, Bottom}) {
        const int seed = seeds[side];
        // Seed 0 means that nobody is set yet, so that seat is empty but not gone.
        auto user = seed ? data.userList.FindBySeedNo(seed) : Shared<User>();
        // Match 3 takes the winners of groups 5 and 6.
        seats[side] = {.user = user,
                       .score = scores[side],
                       .isGone = seed && !user,
                       .isWinner = seed && match.winSeedNo == seed,
                       .groupNo = 2 * match.matchNo - (side == Top ? 1 : 0)};
    }
    const bool areGroupsPlaying = room.isDivision() && room.roundOf > Constants::CHAMPIONS_ROUNDOF;
    // A forfeit goes before the other reasons. With round 2 being played, an empty seat in round 3
    // waits for the previous match, and one in round 4 shows nothing.
    if (isForfeited())
        emptyType = EmptyType::DefaultLose;
    else if (areGroupsPlaying && match.roundOf == Constants::CHAMPIONS_ROUNDOF)
        emptyType = EmptyType::Division;
    else
        emptyType = match.roundNo > room.roundNo + 1 ? EmptyType::None : EmptyType::PrevPlay;
}
}  // namespace Championship
