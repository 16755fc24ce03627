#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/season/awards/PlayerAwardManager.h"

// What the season at hand pays, for the screens that tell of it. Where the tables have nothing, the item isn't valid.
namespace MyClub::Season::Prizes {
ItemUnit ForAward(PlayerAwardType type);
ItemUnit ForAwards(const PlayerAwards& awards);  // a sum is of one item: the first decides which
ItemUnit ForPennantRank(int rank);
ItemUnit ForPostSeason();  // as far as the club has come
ItemUnit OfFirstTitle();   // what it pays at a level that he hadn't won before
ItemUnit ForFirstTitle();  // the same, only for the champion
ItemUnit Total();          // all but the first title's

std::string Name(const ItemUnit& prize);  // "1,500 gold"
}  // namespace MyClub::Season::Prizes
