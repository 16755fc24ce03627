#include "modes/championship/custom/room/ChampionshipCustomRoomUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomRewardUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomRoomUI)

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void ChampionshipCustomRoomUI::Apply(const Shared<Championship::RoomInfo>& room) {
    ui_RoomInfo->Apply(room);
    ui_RoomReward->Apply(*room);
    ApplyMembers(*room);
    ApplyTimeTable(*room);
}

void ChampionshipCustomRoomUI::ApplyMembers(const Championship::RoomInfo& room) {
    UIUtil::SetActive(go_Waiting, room.isWaiting());
    const bool hasPlace = room.memberCount < room.maxMemberCount;
    UIUtil::SetButtonEnabled(button_Invite, hasPlace && room.roomState == Championship::RoomState::Recruit);
    UIUtil::SetSlider(slider_Cur, float(room.memberCount), 0, float(room.maxMemberCount));
    UIUtil::SetSlider(slider_Min, float(room.minMemberCount), 0, float(room.maxMemberCount));
    UIUtil::SetText(label_Members, Texts::membersOfCup, room.memberCount, room.minMemberCount, room.maxMemberCount);
}

void ChampionshipCustomRoomUI::ApplyTimeTable(const Championship::RoomInfo& room) {
    UIUtil::SetActive(label_TimeTable, room.isPlaying());
    if (!room.isPlaying()) return;
    std::string text = GetString(Texts::whenRoundsBegin);
    for (auto& [roundNo, date] : room.timeTables.lstTimeTables) {
        if (roundNo > room.totalRoundNo) break;
        const int roundOf = Championship::Utility::GetCurrRoundof(roundNo, room.totalRoundNo);
        text += '\n' + GetStringFormat(Texts::roundBeginsAt,
                                       Championship::Utility::GetRoundMatchName(roundOf, room.isDivision()),
                                       date.hour(), date.minute());
    }
    UIUtil::SetText(label_TimeTable, text + '\n' + GetString(Texts::soonerIfMatchesAreOver));
}
