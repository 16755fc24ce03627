#pragma once
#include "service/neighbours/Diary.h"
#include "service/server/Session.h"

namespace Service::Neighbours {
// All that a neighbour has played among his own kind. When he moved in he had the experience of Neighbour.csv: he had
// played that long before. So a newcomer always finds him as near.
class Career {
public:
    static const Career& Of(Store& store, int account);

    Tally Until(Mode mode, DateTime moment) const;
    int64_t ExperienceAt(DateTime moment) const;
    double DaysUntil(DateTime moment) const;

    // One pennant race after the other.
    struct Seasons {
        int league = 0;
        int finished = 0, titles = 0;
        Tally now;  // of the one that runs
        int rank = 0;
    };
    Seasons SeasonsUntil(DateTime moment) const;

private:
    Career(int account, int moveIn);
    const Tally& BeforeWeek(Mode mode, int number) const;
    int WeekOfSeasonGame(int game) const;
    Tally AfterSeasonGames(int games) const;

    int account, first;  // week
    // Each of his weeks, as far as somebody has asked.
    mutable std::array<std::vector<Tally>, size_t(Mode::Max)> before;
};
}  // namespace Service::Neighbours
