#include "protocol/packets/AchievementPackets.h"
#include "service/account/Looks.h"
#include "service/missions/Missions.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
const Handler info([](Session& player, const Net::R_MISSION_ACHIEVEMENT_INFO&,
                      Net::A_MISSION_ACHIEVEMENT_INFO& answer) {
    for (auto& first : AchievementTBL::GetDatas())
        if (first.step == 1)
            answer.groups.push_back({first.group, uint8_t(Missions::PaidSteps(player, first)),
                                     Missions::Done(player, first.type, first.typeValue)});
    return S_SUCCESS;
});

// One step after another, each when it is reached.
const Handler reward([](Session& player, const Net::R_MISSION_ACHIEVEMENT_REWARD& asked,
                        Net::A_MISSION_ACHIEVEMENT_REWARD& answer) {
    for (auto& claimed : asked.lstAchievementInfo) {
        auto step = AchievementTBL::GetData(claimed.group, claimed.step);
        if (!step || Missions::PaidSteps(player, *step) != step->step - 1 ||
            Missions::Done(player, step->type, step->typeValue) < step->countMax)
            return E_UNKNOWN;
        player.store().Run("INSERT OR REPLACE INTO achievement (account, category, paidSteps) VALUES (?, ?, ?)",
                           player.account, step->group, step->step);
        auto items = AchievementRewardTBL::GetData(step->rewardTID)->rewardItemList();
        Missions::Pay(player, items);
        for (auto& item : items) answer.lstRewardInfo.push_back({item.itemTID, item.itemCount});
        answer.lstAchievementInfo.push_back(claimed);
    }
    return S_SUCCESS;
});

struct Period {
    int first, end;  // days
};
constexpr Period always{0, INT32_MAX};
Period LastMonth() {
    DateTime month = DateTime::Of(Day::Now().year(), Day::Now().month(), 1);
    return {int(month.AddMonths(-1).ticks / TimeSpan::perDay), int(month.ticks / TimeSpan::perDay)};
}

// Who did it most: that account alone, or for 0 the best of all.
std::optional<HofItem> Best(Session& player, const MissionHofTBLData& record, Period period, int64_t account = 0) {
    auto rows = player.store().Rows<int, int64_t, int, std::string>(
        "SELECT id, exp, sum(count) AS done, name FROM deed JOIN account ON id = account"
        " WHERE type = ?1 AND (?2 = 0 OR value = ?2) AND day >= ?3 AND day < ?4 AND (?5 = 0 OR id = ?5)"
        " GROUP BY id ORDER BY done DESC, id LIMIT 1",
        int(record.achievementType), record.subType, period.first, period.end, account);
    if (rows.empty()) return {};
    auto& [id, exp, done, name] = rows[0];
    return HofItem{id, exp, Looks::Worn(player.store(), id, Looks::Kind::Emblem), record.TID, done, name};
}

const Handler hallOfFame([](Session& player, const Net::R_MISSION_HOF& asked, Net::A_MISSION_HOF& answer) {
    auto period = asked.recordType == int(Hof::RecordType::PrevSeason) ? LastMonth() : always;
    for (auto& record : MissionHofTBL::GetDatas(asked.subCategoryID))
        if (auto holder = Best(player, record, period)) answer.others.hofItems.push_back(*holder);
    return S_SUCCESS;
});

const Handler ownRecords([](Session& player, const Net::R_MISSION_HOF_MY_INFO&, Net::A_MISSION_HOF_MY_INFO& answer) {
    for (auto& record : MissionHofTBL::GetDatas()) {
        if (auto own = Best(player, record, LastMonth(), player.account))
            answer.seasonInfos.push_back({record.TID, own->record});
        if (auto own = Best(player, record, always, player.account))
            answer.totalInfos.push_back({record.TID, own->record});
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
