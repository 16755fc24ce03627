/*
 * Builds a room, its players and the full schedule from two numbers. The rounds are made in order,
 * because from the second on the seeds are the winners of the round before. Scores are worked out
 * from seeds and round numbers without chance, so the same arguments give the same results.
 */
#include "modes/championship/bracket/SampleBracket.h"

#include <bit>

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "facts/championship/ChampionshipUtility.h"
#include "runtime/base/Format.h"
#include "ui/pictures/EmblemUtility.h"

namespace Championship {
namespace {
constexpr const char* names[] = {"Ainsley",   "Brannock", "Castellane", "Dray",    "Everhart Field", "Fenwick",
                                 "Merrow",    "Garrity",  "Hollis",     "Ingram",  "Jessamy",        "Kestrel",
                                 "Lindqvist", "Norrand",  "Okendo",     "Pikesley"};
// MakeUpChampionship lets this seed win each match it plays in the played rounds.
constexpr int ownSeed = 3;

User MakeUpUser(int seed) {
    // Both tables may be empty; emblem and experience are then 0, which also avoids a remainder by
    // zero.
    auto emblems = UserEmblemListTBL::GetDatas();
    auto levels = UserLevelTBL::GetDatas();
    // The names repeat after 16 seeds, with a number added: seed 16 is Pikesley, seed 17 gives
    // round 1 and becomes "Ainsley 2".
    const int round = (seed - 1) / int(std::size(names));
    const bool isOwn = seed == ownSeed;
    return {
        .accountID = isOwn ? UserInfo::Inst().accountID() : 100000 + seed,
        .accountName = isOwn ? UserInfo::Inst().account.accountName
                             : Format(round ? "{0} {1}" : "{0}", names[size_t(seed - 1) % std::size(names)], round + 1),
        .emblemTID = emblems.empty() ? 0 : emblems[size_t(seed) % emblems.size()].TID,
        .accountExp = levels.empty() ? 0 : levels[size_t(seed * 5) % levels.size()].accExp,
        .seedNo = seed};
}

// The winner of the match before that leads to a seat; 0 while that isn't over.
int Arrived(const Schedule& schedule, int roundNo, int matchNo) {
    auto before = schedule.FindMatch(roundNo - 1, matchNo);
    return before ? before->winSeedNo : 0;
}
}  // namespace

ChampionshipData MakeUpChampionship(int totalRoundOf, int playedRounds) {
    ChampionshipData data{.roomInfo = MakeShared<RoomInfo>()};
    RoomInfo& room = *data.roomInfo;
    room.totalRoundOf = totalRoundOf;
    // Holds for powers of two only: 64 has six zero bits at its end and so six rounds.
    room.totalRoundNo = std::countr_zero(unsigned(totalRoundOf));
    // The round after those played, but not beyond the final.
    room.roundNo = std::min(playedRounds + 1, room.totalRoundNo);
    room.roundOf = Utility::GetCurrRoundof(room.roundNo, room.totalRoundNo);
    for (int seed = 1; seed <= totalRoundOf; ++seed) data.userList.Add(MakeShared<User>(MakeUpUser(seed)));

    for (int roundNo = 1; roundNo <= room.totalRoundNo; ++roundNo) {
        const int roundOf = Utility::GetCurrRoundof(roundNo, room.totalRoundNo);
        for (int matchNo = 1; matchNo <= roundOf / 2; ++matchNo) {
            RoundMatch match{.roundNo = roundNo, .roundOf = roundOf, .matchNo = matchNo};
            if (room.isDivision() && roundOf > Constants::CHAMPIONS_ROUNDOF)
                match.groupNo = Utility::GetGroupNo(matchNo, roundOf);
            // Round 1 pairs neighbours, so match 2 has seeds 3 and 4. Later, match 2 takes the
            // winners of matches 3 and 4 of the round before.
            match.topSeedNo = roundNo == 1 ? 2 * matchNo - 1 : Arrived(data.schedule, roundNo, 2 * matchNo - 1);
            match.botSeedNo = roundNo == 1 ? 2 * matchNo : Arrived(data.schedule, roundNo, 2 * matchNo);
            if (roundNo <= playedRounds) {
                const int top = (match.topSeedNo * 5 + roundNo) % 8, bottom = (match.botSeedNo * 3 + roundNo) % 8;
                const bool isTop = match.topSeedNo == ownSeed || (match.botSeedNo != ownSeed && top >= bottom);
                // The winner gets the higher of the two numbers. In match 2 of round 1, seed 3 has
                // (15 + 1) % 8 = 0 and seed 4 has (12 + 1) % 8 = 5; seed 3 has to win, so the
                // score becomes 5 to 5.
                match.ApplyResult(isTop ? match.topSeedNo : match.botSeedNo, isTop ? std::max(top, bottom) : top,
                                  isTop ? bottom : std::max(top, bottom));
                // A level score still needs a winner, so it is recorded as drawn and settled by
                // HR, 2 to 1 for the winning side.
                if (match.topScore == match.botScore) match.ApplyDraw(DrawRecType::HR, isTop ? 2 : 1, isTop ? 1 : 2);
            }
            // Added with its result already in it, since Arrived looks up the winner for the next
            // round.
            data.schedule.AddMatch(match);
        }
    }
    return data;
}
}  // namespace Championship
