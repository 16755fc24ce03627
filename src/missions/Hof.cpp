#include "missions/Hof.h"

#include <algorithm>

#include "missions/AchievementTables.h"

static void SetHolder(HofItem& item, HofItem holder) {
    holder.myTotalRecord = item.myTotalRecord;
    holder.mySeasonRecord = item.mySeasonRecord;
    item = std::move(holder);
}

void Hof::Init() {
    *this = {};
    for (auto& record : MissionHofTBL::GetDatas()) lstItems.push_back({.achievementGroupTID = record.TID});
}

void Hof::ResetData() {
    for (auto& item : lstItems) SetHolder(item, {.achievementGroupTID = item.achievementGroupTID});
}

void Hof::SetData(const PacketData::OtherItemList& others) {
    for (auto& holder : others.hofItems)
        if (auto* item = Find(holder.achievementGroupTID)) SetHolder(*item, holder);
}

void Hof::SetData(const PacketData::MyInfoList& own) {
    for (auto& info : own.seasonInfos)
        if (auto* item = Find(info.TID)) item->mySeasonRecord = info.record;
    for (auto& info : own.totalInfos)
        if (auto* item = Find(info.TID)) item->myTotalRecord = info.record;
}

HofItem* Hof::Find(int achievementGroupTID) {
    auto found = std::ranges::find(lstItems, achievementGroupTID, &HofItem::achievementGroupTID);
    return found == lstItems.end() ? nullptr : &*found;
}
