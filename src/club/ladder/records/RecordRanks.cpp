#include "club/ladder/records/RecordRanks.h"

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/records/RecordOrder.h"
#include "cards/records/RecordUtility.h"
#include "cards/utility/TeamUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"

namespace MyClub::Utility {
namespace {
template <class CardRecord>
std::vector<Shared<IRecord>> BestOf(std::vector<Shared<CardRecord>> records, UnitEnum::PlayerRecord type) {
    constexpr size_t places = 5;
    std::ranges::stable_sort(records, [type](auto& a, auto& b) { return RecordOrder::CompareBy(type, *a, *b); });
    records.resize(std::min(records.size(), places));
    return {records.begin(), records.end()};
}
}  // namespace

std::vector<Season::Leader> GetRecordRank(const TeamRecord& team, UnitEnum::PlayerRecord type) {
    using namespace Manage::Record::Utility;
    auto& club = *DataCenter::Inst::myClubMgr;
    std::vector<Season::Leader> leaders;
    for (auto& record : IsBatterRecord(type) ? BestOf(team.batterRecords, type) : BestOf(team.pitcherRecords, type)) {
        auto card = club.roster->FindCard(record->uniqueID);
        const bool isAnything = type == UnitEnum::PlayerRecord::P_ERA || GetRecordValue(type, record.get()) > 0;
        if (!card || !isAnything) continue;
        const std::string value = GetRecordValueString(type, record.get());
        const int ranking = leaders.empty() ? 1 : leaders.back().ranking + (leaders.back().value != value);
        leaders.push_back({.player = card, .teamTID = club.teamTID, .ranking = ranking, .value = value});
    }
    return leaders;
}

std::vector<Season::Leader> ToLeaders(LadderTopRank ranks) {
    std::ranges::stable_sort(ranks.infos, {}, &LadderTopRank::Info::rank);
    std::vector<Season::Leader> leaders;
    for (auto& info : ranks.infos)
        leaders.push_back({.player = PlayerFactory::BuildNewCard(info.cardTID),
                           .teamTID = Manage::Utility::GetTeamTIDFromTeamGroupTID(info.teamGroupTID),
                           .ranking = info.rank,
                           .isOwn = info.userKey == UserInfo::Inst().accountID(),
                           .value = std::to_string(info.point),
                           .owner = info.name});
    return leaders;
}
}  // namespace MyClub::Utility
