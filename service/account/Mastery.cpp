/*
 * Lets a player spend the points of three pages on masteries, and tells other code what these
 * bring him. The table holds just the level reached in each mastery. Points are not stored: Left
 * takes the cost of everything learned from what the player's level has earned, so learning or
 * resetting changes them by changing that table. Both handlers make their checks before they
 * write.
 */
#include "service/account/Mastery.h"

#include "account/UserLevelTBL.h"
#include "account/mastery/MasteryTables.h"
#include "service/account/Wallet.h"
#include "service/server/Handler.h"

namespace Service::Mastery {
namespace {
using ::Mastery::Type;

const Schema masteries("masteries",
                       {"CREATE TABLE IF NOT EXISTS mastery (account INTEGER, list INTEGER, level INTEGER NOT NULL,"
                        " PRIMARY KEY (account, list)) WITHOUT ROWID"});

// The page picks which column of the level table to add up, over every row to the player's level:
// with 1, 1 and 2 points on levels 1 to 3, level 3 has earned 4. The account must exist, as its
// exp is read without a test.
int Earned(Session& player, Type page) {
    auto field = page == Type::MyClub   ? &UserLevelData::getMCPoint
                 : page == Type::League ? &UserLevelData::getLMPoint
                                        : &UserLevelData::getPMPoint;
    auto exp = *player.store().Value<int64_t>("SELECT exp FROM account WHERE id = ?", player.account);
    int level = UserLevelTBL::GetLevel(exp), points = 0;
    for (auto& row : UserLevelTBL::GetDatas())
        if (row.level <= level) points += row.*field;
    return points;
}

// Each level has its own price, so all from the first count: a mastery at level 3 with prices 1, 2
// and 3 takes 6 points off. The skill table must have a row for each level up to the learned one.
int Left(Session& player, Type page) {
    int points = Earned(player, page);
    for (auto& learned : Skills(player))
        if (UserMasteryListTBL::GetData(learned.listTID)->type == page)
            for (int level = 1; level <= learned.level; ++level)
                points -= UserMasterySkillTBL::GetData(learned.listTID, level)->requiredPoint;
    return points;
}

int Level(Session& player, int listTID) {
    return player.store()
        .Value<int>("SELECT level FROM mastery WHERE account = ? AND list = ?", player.account, listTID)
        .value_or(0);
}

// One required skill at its level is enough to open the step. TIDs that the skill table doesn't
// know are passed over, and a step that names no known skill is open to everybody.
bool isOpen(Session& player, const UserMasteryStepData& step) {
    bool needsNothing = true;
    for (int skillTID : step.lstRequiredMasterySkillTID) {
        auto skill = UserMasterySkillTBL::GetData(skillTID);
        if (skill && Level(player, skill->listTID) >= skill->level) return true;
        needsNothing &= !skill;
    }
    return needsNothing;
}

// A mastery may stand in several steps, and one open step will do. One that stands in no step
// can't be learned.
bool isOpen(Session& player, int listTID) {
    return std::ranges::any_of(UserMasteryStepTBL::GetDatas(), [&](auto& step) {
        return std::ranges::count(step.lstMasteryListTID, listTID) && isOpen(player, step);
    });
}

const Handler playBoard([](Session& player, const Net::R_ACCOUNT_PLAYBOARD_MASTERY&,
                           Net::A_ACCOUNT_PLAYBOARD_MASTERY& answer) {
    answer.points = Points(player);
    answer.skills = Skills(player);
    return S_SUCCESS;
});

const Handler levelUp([](Session& player, const Net::R_ACCOUNT_MASTERY_LEVELUP& asked,
                         Net::A_ACCOUNT_MASTERY_LEVELUP& answer) {
    auto mastery = UserMasteryListTBL::GetData(asked.masteryTID);
    if (!mastery) return E_MASTERY_NOT_EXIST_DATATABLE;
    int level = Level(player, mastery->TID);
    if (level != asked.level) return E_MASTERY_LEVEL_IS_WRONG;  // a second tap on the same button
    // Both limits hold: with a maxLevel of 5 a player at 5 is refused, even if the table has a row
    // for level 6.
    auto next = UserMasterySkillTBL::GetData(mastery->TID, level + 1);
    if (!next || level >= mastery->maxLevel) return E_MASTERY_LEVEL_IS_MAX;
    if (!isOpen(player, mastery->TID)) return E_MASTERY_NOT_LEARN_NEXT_LEVEL;
    if (Left(player, mastery->type) < next->requiredPoint) return E_MASTERY_NOT_ENOUGH_POINT;
    // Account and list are the key, so the new level replaces the old row.
    player.store().Run("INSERT OR REPLACE INTO mastery (account, list, level) VALUES (?, ?, ?)", player.account,
                       mastery->TID, next->level);
    answer.masteryTID = mastery->TID;
    answer.nextMasteryLevel = next->level;
    answer.points = Points(player);
    return S_SUCCESS;
});

const Handler resetPage([](Session& player, const Net::R_ACCOUNT_MASTERY_PAGE_RESET& asked,
                           Net::A_ACCOUNT_MASTERY_PAGE_RESET& answer) {
    auto price = UserMasteryResetTBL::GetData(asked.masteryPage);
    if (!price) return E_MASTERY_NOT_EXIST_DATATABLE;
    // The two are equal when nothing on the page has cost a point. Tested before paying, so that
    // nobody pays for an empty reset.
    if (Left(player, price->type) == Earned(player, price->type)) return E_MASTERY_LEVEL_IS_WRONG;  // nothing to forget
    Wallet::Pay(player, MoneyType(price->currencyType), price->currencyValue);
    // The mastery table doesn't say which page a row belongs to, so the list table is gone through
    // for the masteries of that page.
    for (auto& mastery : UserMasteryListTBL::GetDatas())
        if (mastery.type == price->type)
            player.store().Run("DELETE FROM mastery WHERE account = ? AND list = ?", player.account, mastery.TID);
    answer.page = asked.masteryPage;
    answer.point = Left(player, price->type);
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});
}  // namespace

std::vector<Net::MASTERY_POINT> Points(Session& player) {
    std::vector<Net::MASTERY_POINT> points;
    for (Type page : {Type::MyClub, Type::League, Type::Roleplaying}) points.push_back({+page, Left(player, page)});
    return points;
}

std::vector<Net::MASTERY_SKILL> Skills(Session& player) {
    std::vector<Net::MASTERY_SKILL> skills;
    // A level that the skill table doesn't have is left out, and so costs nothing in Left either.
    for (auto& [listTID, level] :
         player.store().Rows<int, int>("SELECT list, level FROM mastery WHERE account = ?", player.account))
        if (auto skill = UserMasterySkillTBL::GetData(listTID, level)) skills.push_back({skill->TID, listTID, level});
    return skills;
}

// The number of an effect is also the TID of its mastery in the list.
int Increase(Session& player, ::Mastery::EffectType effect) {
    auto skill = UserMasterySkillTBL::GetData(+effect, Level(player, +effect));
    return skill ? skill->effectValuePercentage() : 0;
}

// With 5 percent from the one and 3 from the other, a home match gets 8 and an away match 5.
int MatchGold(Session& player, bool isAtHome) {
    constexpr auto sponsors = ::Mastery::EffectType(7);  // a mastery that the screens know only from its table
    return Increase(player, sponsors) + (isAtHome ? Increase(player, ::Mastery::EffectType::ShowMeTheMoney) : 0);
}
}  // namespace Service::Mastery
