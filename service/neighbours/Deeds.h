#pragma once
#include <map>
#include <optional>

#include "facts/missions/MissionType.h"
#include "protocol/packets/PlayCounters.h"
#include "service/neighbours/Career.h"
#include "service/server/Day.h"

namespace Service::Neighbours {
using Modes = std::vector<Mode>;
inline const Modes quickPlay{Mode::Computer, Mode::Anybody, Mode::Friend};  // as profiles list them
inline const Modes clubPlay{Mode::Season, Mode::Action, Mode::Highlight, Mode::Challenge, Mode::AsRanker};

// What the neighbours have done between two moments, against each other and against players. Profiles, records and
// statistics all tell of this, so they agree; two spans side by side add up to the whole.
class Deeds {
public:
    static constexpr DateTime ever = DateTime::Earliest();

    explicit Deeds(Session& player, DateTime from = ever, DateTime until = Day::Now());

    Tally Played(int account, Mode mode) const;
    int Of(int account, MissionType type, int value = 0) const;
    Net::PlayCounters Pitching(int account, const Modes& modes) const;
    Net::PlayCounters Batting(int account, const Modes& modes) const;

private:
    struct Sums {
        Tally before, after;  // until the one moment and until the other
    };
    struct Past {
        const Career& career;
        std::array<std::optional<Sums>, size_t(Mode::Max)> modes;  // of which somebody has asked
    };
    Past& PastOf(int account) const;
    const Sums& SumsOf(int account, Mode mode) const;
    int Count(int account, const Modes& modes, float ofAWin, float ofAnother) const;
    int Usual(int account, const Modes& modes, MissionType type) const;  // by NeighbourDeed.csv
    int Since(int account, auto countUntil) const;

    Session& player;
    const DateTime from, until;
    const std::map<int, Tallies> metBefore, met;  // what they have played against players
    mutable std::map<int, Past> pasts;            // of those whom somebody has asked for
};
}  // namespace Service::Neighbours
