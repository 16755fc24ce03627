/*
 * Works out what growing a card costs, yields and may lead to, from table rows and the arguments
 * alone, with no state kept between calls. Upgrade questions build on each other: UpgradeDesigns
 * finds a player's better cards, PromoteTypeOf matches their kinds to a promotion type, and
 * UpgradeOutcomes reads that type's rows. Where a row is missing, the answers are null, empty or
 * 0.
 */
#include "cards/growth/GrowthRules.h"

#include "cards/growth/EnhanceTables.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/PointTables.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerTBL.h"

namespace MyClub::Growth {
namespace {
Row<PlayerData> OfKind(const std::vector<Row<PlayerData>>& designs, int cardKindTID) {
    auto found = std::ranges::find(designs, cardKindTID, &PlayerData::cardKindTID);
    return found == designs.end() ? nullptr : *found;
}

// Gathers the cards of the same player and year whose kind is in the list. If two share a kind,
// the first found stays, so the result has one per kind, sorted by kind.
std::vector<Row<PlayerData>> DesignsOfKinds(const PlayerData& design, const std::vector<int>& kinds) {
    std::vector<Row<PlayerData>> designs;
    for (auto other : PlayerTBL::FindPlayerTIDAndYear(design.playerTID, design.year))
        if (std::ranges::count(kinds, other->cardKindTID) && !OfKind(designs, other->cardKindTID))
            designs.push_back(other);
    std::ranges::sort(designs, {}, &PlayerData::cardKindTID);
    return designs;
}

// Both rows are required. An empty result means the card can't be given for skill points, which
// differs from being worth 0.
std::optional<int> SkillPointsOf(const GivenCard& card) {
    auto forCard = MyClubMentoringTBL::GetData(card.cardKindTID, card.baseOverall);
    auto forSkills = MyClubSkillChangeTBL::GetData(card.cardKindTID, card.skillCount);
    if (!forCard || !forSkills) return {};
    return forCard->addPoint + forSkills->addPoint;
}
}  // namespace

const std::array<PlayerStat, 6>& MainStats(bool isPitcher) {
    using enum PlayerStat;
    static constexpr std::array ofBatter{B_Contact, B_Power, B_BattingEye, R_Sense, D_Defense, D_Throw};
    static constexpr std::array ofPitcher{P_Control, P_BallPower, P_Stamina, P_Mental, D_Defense, D_Throw};
    return isPitcher ? ofPitcher : ofBatter;
}

// A random training must name neither stat nor detail, and may touch both halves of all six main
// ratings, twelve details in all. A chosen one needs a main stat of the card's trade: main rating
// 3 gives details 6 and 7, or just one of them if detail names it. A detail of another stat gives
// an empty list, as does any other training type.
std::vector<PlayerDetailStat> TrainedStats(bool isPitcher, int trainingType, PlayerStat stat, PlayerDetailStat detail) {
    bool isRandom = trainingType == MyClubTrainingData::random;
    if (isRandom ? stat != PlayerStat::Max || detail != PlayerDetailStat::Max
                 : trainingType != MyClubTrainingData::choice)
        return {};
    std::vector<PlayerDetailStat> trained;
    for (PlayerStat main : MainStats(isPitcher)) {
        if (!isRandom && main != stat) continue;
        for (auto part : {PlayerDetailStat(2 * +main), PlayerDetailStat(2 * +main + 1)})
            if (detail == PlayerDetailStat::Max || detail == part) trained.push_back(part);
    }
    return trained;
}

// The rows point into the skill table and are not copies.
std::vector<Row<MyClubPlayerSkillListData>> StartingSkills(bool isPitcher) {
    std::vector<Row<MyClubPlayerSkillListData>> skills;
    for (auto& skill : MyClubPlayerSkillListTBL::GetDatas())
        if (skill.level == skill.defaultLevel && skill.Fits(isPitcher)) skills.push_back(&skill);
    return skills;
}

// The lesson is looked up by the level it leads to, so a skill at level 2 asks for the row of
// level 3. Unknown skills and those at their highest level have none.
Row<MyClubTutoringData> NextLesson(int cardKindTID, int skillTID) {
    auto skill = MyClubPlayerSkillListTBL::GetData(skillTID);
    return skill && !skill->isMaxLevel() ? MyClubTutoringTBL::GetData(cardKindTID, skill->level + 1) : nullptr;
}

bool YieldsTrainingPoints(const GivenCard& card) {
    return bool(MyClubTrainerTBL::GetData(card.cardKindTID, card.baseOverall));
}

bool YieldsSkillPoints(const GivenCard& card) { return SkillPointsOf(card).has_value(); }

// The extra is cut to whole points: 105 points at a rate of 0.1 gain 10 and make 115. A negative
// rate counts as 0.
int64_t WithTrainer(int64_t points, double trainerRate) {
    return points + int64_t(double(points) * std::max(trainerRate, 0.0));
}

TrainingYield TrainingPointsFor(std::span<const GivenCard> cards, double trainerRate) {
    TrainingYield sum;
    for (auto& card : cards) {
        auto worth = MyClubTrainerTBL::GetData(card.cardKindTID, card.baseOverall);
        if (!worth) continue;
        sum.minTP += worth->valueMin;
        sum.maxTP += worth->valueMax;
        sum.money += worth->moneyValue;
    }
    // The add fields receive whole totals with the trainer's share included, not the share by
    // itself. Without a trainer they aren't written, and money is the same either way.
    if (trainerRate > 0) {
        sum.addMinTP = WithTrainer(sum.minTP, trainerRate);
        sum.addMaxTP = WithTrainer(sum.maxTP, trainerRate);
    }
    return sum;
}

// The mastery bonus is taken once from the whole sum, so fractions are cut once and not per card:
// 150 points at 5 percent gain 7 and make 157.
int64_t SkillPointsFor(std::span<const GivenCard> cards, int masteryPercent) {
    int64_t sum = 0;
    for (auto& card : cards) sum += SkillPointsOf(card).value_or(0);
    return sum + int64_t(masteryPercent * 0.01 * double(sum));
}

std::vector<Row<PlayerData>> UpgradeDesigns(const PlayerData& design) {
    return DesignsOfKinds(design, PlayerDefineKindTBL::GetUpgradeMakeList());
}

std::vector<Row<PlayerData>> BasicDesigns(const PlayerData& design) {
    return DesignsOfKinds(design, PlayerDefineKindTBL::GetUpgradableList());
}

int PromoteTypeOf(const PlayerData& design) {
    auto designs = UpgradeDesigns(design);
    for (auto& type : MyClubPromoteTypeTBL::GetDatas()) {
        auto kinds = MyClubPromoteTypeTBL::GetDatas(type.TID);
        auto isAmongKinds = [&](Row<PlayerData> better) {
            return std::ranges::count(kinds, better->cardKindTID, &MyClubPromoteTypeData::cardKindTID) > 0;
        };
        // The designs have distinct kinds, so equal size rules out a type that merely contains
        // them: kinds 3 and 5 don't match a type listing 3, 5 and 7. The first match wins, and 0
        // stands for no type.
        if (kinds.size() == designs.size() && std::ranges::all_of(designs, isAmongKinds)) return type.TID;
    }
    return 0;
}

std::vector<Row<MyClubPromoteData>> UpgradeOutcomes(const PlayerData& design, int upgradeType) {
    return MyClubPromoteTBL::GetList(PromoteTypeOf(design), upgradeType, design.cardKindTID);
}

// A unique upgrade is offered only if it differs from the normal one. When each normal outcome has
// a unique twin of the same kind and chance, the answer is no, as it is when there are no unique
// outcomes.
bool IsUniqueUpgradeOffered(const PlayerData& design) {
    auto unique = UpgradeOutcomes(design, MyClubPromoteData::unique);
    auto hasTwin = [&](Row<MyClubPromoteData> normal) {
        return std::ranges::any_of(unique, [&](Row<MyClubPromoteData> other) {
            return other->growCardKindTID == normal->growCardKindTID && other->getProb == normal->getProb;
        });
    };
    return !unique.empty() && !std::ranges::all_of(UpgradeOutcomes(design, MyClubPromoteData::normal), hasTwin);
}

Row<PlayerData> UpgradedDesign(const PlayerData& design, int growCardKindTID) {
    return OfKind(UpgradeDesigns(design), growCardKindTID);
}

// No row means that this pair of levels can't be combined, which is told apart from a chance of 0.
// The bonus is in the same unit as EnhanceProb, and the sum is held between 0 and Odds::certain,
// so gathered points can't lift it past certainty.
std::optional<int> EnhanceChance(int cardKindTID, int level, int materialLevel, int bonusPoints) {
    auto row = MyClubEnhanceProbTBL::GetData(cardKindTID, level, materialLevel);
    if (!row) return {};
    return int(std::clamp<int64_t>(row->EnhanceProb + bonusPoints, 0, Odds::certain));
}
}  // namespace MyClub::Growth
