#include "service/duel/Company.h"

#include "runtime/base/Random.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"

namespace Service::Duel {
static Random& Luck() { return Random::Stream("company"); }

double Company::SecondsAlone() {
    constexpr float least = 6, most = 12;
    return Luck().Float(least, most);
}

int Company::FindFor(Session& player, const std::function<int(int)>& distance) {
    constexpr size_t choice = 6;
    Neighbours::MoveIn(player);
    auto hasTime = [&](int neighbour) { return player.server.The<QuickMatching>().IsFree(neighbour); };
    std::vector<std::pair<int, int>> free;  // by how far they are
    for (int neighbour : Neighbours::Online(Day::UnixNow()))
        if (hasTime(neighbour)) free.emplace_back(distance(neighbour), neighbour);
    if (free.empty())  // while those play cups, somebody comes who usually wouldn't
        for (auto& who : NeighbourTBL::GetDatas())
            if (hasTime(who.accountID)) free.emplace_back(distance(who.accountID), who.accountID);
    if (free.empty()) return 0;
    std::ranges::sort(free);
    return free[size_t(Luck().Int(0, int(std::min(choice, free.size()))))].second;
}

bool Company::LosesHeart(int runsBehind) {
    constexpr int closeEnough = 2;  // runs
    constexpr float chanceOfEachMore = 0.15f;
    return runsBehind > closeEnough && Luck().Chance(chanceOfEachMore * float(runsBehind - closeEnough));
}
}  // namespace Service::Duel
