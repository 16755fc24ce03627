/*
 * Works out averages and defence of card lists, hands bonus ratings on to cards in a match, and
 * charges a pitcher for his pitches. The averages share Mean, which differs only in the value it
 * reads from each card. CalcStamina combines the pitcher's ratings with constants that are chosen
 * by his grade.
 */
#include "cards/utility/StatUtility.h"

#include "cards/Roster.h"
#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/xPlayerData.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "foundation/app/DataCenter.h"

namespace {
template <class Value>
int Mean(const PlayerList& cards, Value valueOf) {
    int64_t sum = 0;
    for (auto& card : cards) sum += valueOf(*card);
    // An empty list has a sum of 0 and so never reaches the division. The result is cut, not
    // rounded: 80 and 81 give 80.
    return sum > 0 ? int(sum / int64_t(cards.size())) : 0;
}

// S, A, B, C and all below: the order of the rows that go by grade
int GradeOf(const PlayerBase& pitcher) {
    auto grade = PlayerDefinePositionGradeTBL::GetGradeName(pitcher.GetPositionStat(pitcher.position()));
    size_t index = std::string_view("SABC").find(grade);
    // The length is checked because find also succeeds for an empty or a longer text: "AB" would
    // be found at 1. "B" gives 2, "D" gives 4.
    return grade.size() == 1 && index < 4 ? int(index) : 4;
}

float ByGrade(DefaultPitcherData first, int grade) {
    // The five grades have to follow each other in the enum, from S at first to the lowest at
    // first + 4.
    return DefaultPitcherTBL::GetData(DefaultPitcherData(+first + grade));
}
}  // namespace

namespace Manage {
int Utility::GetHighOverall(const PlayerList& cards) {
    int highest = 0;
    for (auto& card : cards) highest = std::max(highest, card->overall());
    return highest;
}

int Utility::GetAVGOverall(const PlayerList& cards) {
    return Mean(cards, [](auto& card) { return card.overall(); });
}

int Utility::GetAVGOverall(const PlayerList& cards, PlayerStat stat) {
    return Mean(cards, [&](auto& card) { return card.GetStat(stat); });
}

int Utility::GetAVGOverall(const PlayerList& cards, PlayerDetailStat stat) {
    return Mean(cards, [&](auto& card) { return card.GetStat(stat); });
}

// Those who don't field are taken out beforehand, so they neither add to the sum nor count in the
// divisor. Each fielder is rated at the position he holds now.
int Utility::GetFormationDefence(const PlayerList& lineup) {
    PlayerList fielders;
    std::ranges::copy_if(lineup, std::back_inserter(fielders),
                         [](auto& card) { return !IsFormationIgnorePosition(card->position()); });
    return Mean(fielders, [](auto& card) { return card.positionData()->position[size_t(card.position())]; });
}

int Utility::GetPlayerDefence(const Shared<PlayerBase>& card, PlayerPosition position) {
    if (!card || !card->positionData() || size_t(position) >= card->positionStat.size()) return 0;
    return card->positionData()->position[size_t(position)];
}

TeamOverallData Utility::GetOverallData(const Roster& roster) {
    return {GetAVGOverall(roster.GetMainRosterPitchers()), GetAVGOverall(roster.GetMainRosterBatters()),
            GetAVGOverall(roster.GetMainRosterPlayers())};
}

PlayerStat Utility::GetStat(PlayerDetailStat stat) { return StatUnit::ConvertToType(stat); }

PlayerDetailStat Utility::GetDetailStatByStat(PlayerStat stat, int index) {
    // Each main rating owns two detail ratings in a row: stat 3 has 6 and 7. Any index but 0 means
    // the second, and a stat out of range gives Max.
    return +stat >= 0 && stat < PlayerStat::Max ? PlayerDetailStat(+stat * 2 + (index != 0)) : PlayerDetailStat::Max;
}

void Utility::AddStatUnit(StatUnit& total, const StatUnit& statUnit) {
    // Adds to what total already holds, so the caller has to begin with an empty unit for a fresh
    // sum.
    for (int i = 0; i < +PlayerDetailStat::Max; ++i) total.Add(PlayerDetailStat(i), statUnit.Get(PlayerDetailStat(i)));
}

void Utility::AddAddStat(MyClub::PlayerStatus kind, const StatUnit& statUnit, Match::xPlayerData& player) {
    for (int i = 0; i < +PlayerDetailStat::Max; ++i)
        player.AddAddStat(+kind, PlayerDetailStat(i), statUnit.Get(PlayerDetailStat(i)));
}

void Utility::SetAddStat(MyClub::PlayerStatus kind, const StatUnit& statUnit, Match::xPlayerData& player) {
    for (int i = 0; i < +PlayerDetailStat::Max; ++i)
        player.SetAddStat(+kind, PlayerDetailStat(i), statUnit.Get(PlayerDetailStat(i)));
}

void Utility::SetPlayerBaseCondition(const Shared<PlayerBase>& card, int conditionTID) {
    if (card) card->ApplyCondition(conditionTID, 0, DataCenter::GlobalData::dayOfWeek);
}

void Utility::CalcStamina(const Shared<PlayerBase>& card, int pitchCount) {
    if (!card) return;
    card->useStamina = 0;
    if (pitchCount < 1) {
        // A count below 1 is a rest: it clears the fatigue as well as the stamina used.
        card->fatigue = 0;
        return;
    }
    int limit = card->GetStat(PlayerDetailStat::P_PitchLimit, Bit32Flag::Of({PlayerBase::Status::Table}));
    // The limit comes from the card's table values alone; whatever the full rating has beyond it
    // is the bonus.
    int bonus = card->GetStat(PlayerDetailStat::P_PitchLimit) - limit;  // pitches that cost nothing
    int grade = GradeOf(*card);
    float perPitch = ByGrade(DefaultPitcherData::PitchingDecreaseStamina_88, grade);
    float cost = perPitch * float(std::max(0, pitchCount - bonus));
    // With a limit of 80, a bonus of 5 and 2 per pitch, 55 pitches cost 2 * 50 = 100, of which
    // only 80 are booked as stamina.
    card->useStamina = std::min(float(limit), cost);
    // Within the limit, fatigue from earlier outings stays as it was.
    if (cost <= float(limit)) return;
    // Turns the overrun back into pitches: (100 - 80) / 2 = 10. These add to the fatigue already
    // there, up to the common limit.
    float excess = (cost - float(limit)) / perPitch;
    card->fatigue = std::min(card->fatigue + excess * ByGrade(DefaultPitcherData::PitchingFatigueOwn_88, grade),
                             DefaultPitcherTBL::GetData(DefaultPitcherData::PitchingFatigueLimit));
}
}  // namespace Manage

// One rating above 0 is enough; no unit, or one with only zeros and negative values, gives false.
bool Manage::Player::Utility::IsValidAddStat(const StatUnit* statUnit) {
    return statUnit && std::ranges::any_of(statUnit->detailStats, [](int value) { return value > 0; });
}
