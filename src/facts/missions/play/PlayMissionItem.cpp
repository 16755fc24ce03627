#include "facts/missions/play/PlayMissionItem.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/missions/play/PlayMissionRules.h"
#include "foundation/app/DataCenter.h"
#include "texts/PlayMissions.h"

PlayMissionItem::PlayMissionItem(const MissionPlayTBLData& data, int count, int targetCardUID)
    : MissionItem{count, data.goalCount}, data(&data), targetCardUID(targetCardUID) {
    titleStringID = data.missionTitleTID;
}

Shared<PlayerBase> PlayMissionItem::TargetPb() const {
    return targetCardUID ? DataCenter::Inst::myClubMgr->roster->FindCard(targetCardUID) : nullptr;
}

MissionItem::State PlayMissionItem::state() const {
    const bool isOpen = MissionItem::state() == State::Clear || MissionItem::state() == State::Unlock;
    if (!isOpen || !Mission::Play::IsLimit(data->goal())) return MissionItem::state();
    return isMatchOver && Mission::Play::IsReached(*data, currentCount) ? State::Clear : State::Unlock;
}

std::string PlayMissionItem::description() const {
    const auto target = TargetPb();
    return Manage::Utility::GetStringFormat(data->missionDescTID,
                                            target ? Manage::Utility::GetPlayerYearNameText(target->cardTID()) : "");
}

std::string PlayMissionItem::subDescription() const {
    return std::string(Manage::Utility::GetString(data->missionSubDescTID));
}

std::string PlayMissionItem::WithProgress(const std::string& text, int count) const {
    const int shown = Mission::Play::IsLimit(data->goal()) ? count : std::min(count, maxCount);
    return Manage::Utility::GetStringFormat(Texts::goalAndProgress, text, shown, maxCount);
}
