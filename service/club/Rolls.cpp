#include "service/club/Rolls.h"

#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/Odds.h"
#include "cards/growth/UpgradeTables.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "runtime/base/Random.h"

namespace Service::Rolls {
static Random& Luck() { return Random::Stream("cards"); }

bool Succeeds(int64_t odds) { return Luck().Int(0, MyClub::Odds::certain) < odds; }

std::array<int32_t, 3> Skills(const PlayerData& design) { return Skills(design, Luck()); }

// Each slot has its own chance; the skills that are won fill the slots from the left.
std::array<int32_t, 3> Skills(const PlayerData& design, Random& luck) {
    std::array<int32_t, 3> skills{};
    auto talent = PlayerMyClubTBL::GetData(design.cardTID);
    if (!talent) return skills;
    auto won = std::ranges::count_if(talent->skillSlotPer, [&](int percent) { return luck.Int(0, 100) < percent; });
    auto choice = MyClub::Growth::StartingSkills(PlayerDefinePositionIdTBL::IsPitcher(design.mainposition));
    luck.Shuffle(choice);
    for (size_t slot = 0; slot < std::min(size_t(won), choice.size()); ++slot) skills[slot] = choice[slot]->tID;
    return skills;
}

PlayerDetailStat TrainedStat(const std::vector<PlayerDetailStat>& choice) {
    return choice.at(size_t(Luck().Int(0, int(choice.size()))));
}

int64_t TrainingPoints(std::span<const MyClub::Growth::GivenCard> cards, double trainerRate) {
    auto yield = MyClub::Growth::TrainingPointsFor(cards, 0);
    return MyClub::Growth::WithTrainer(Luck().Int(int(yield.minTP), int(yield.maxTP) + 1), trainerRate);
}

Row<MyClubPromoteData> Upgrade(const std::vector<Row<MyClubPromoteData>>& outcomes) {
    int drawn = Luck().Pick(outcomes, [](auto outcome) { return double(outcome->getProb); });
    return drawn < 0 ? nullptr : outcomes[size_t(drawn)];
}
}  // namespace Service::Rolls
