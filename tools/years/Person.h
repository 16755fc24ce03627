#pragma once
#include <string>
#include <vector>

#include "runtime/base/Enum.h"

namespace Years {
// Ways to better one's players, each of which somebody may never try.
ENUM(Way, Train, Teach, Enhance, Upgrade, Decks, Coach, Auction, Packs)

// Loops that might bring more than playing does.
ENUM(Trick, None, Sandlot, ClockBack, ClockAhead, ManyDays, ManyWeeks, Cups, Resale)

// Who plays, and what a day of his looks like.
struct Person {
    static Person Of(const std::string& name);  // throws for one whom nobody knows

    bool Tries(Way way) const;

    std::string name;
    int gamesByHand = 0, quickGames = 0;       // of the season
    int actionMatches = 0, highlights = 0;     // on the ladders
    int daysPerCup = 1, cups = 0, cupFee = 2;  // cups that he opens, and the row of what they cost
    int ticketOffer = 0;                       // of the shop's three
    bool isTrader = false;                     // buys and sells cards; others buy packs
    int daysPerEnhancing = 1;
    std::vector<Way> without;
};

// One life: a person, his luck, and what he tries from some day on.
struct Plan {
    // PERSON SEED DAYS, then any of: into=FILE keep=FILE without=Train,Teach trick=Cups from=DAY
    static Plan Read(const std::vector<std::string>& words);

    bool Plays(Trick which, int day) const { return trick == which && day >= from; }

    Person person;
    int seed = 1, days = 30;
    std::string into, keep;  // his days as a table, and the service's store at the end
    Trick trick = Trick::None;
    int from = 4;
};
}  // namespace Years
