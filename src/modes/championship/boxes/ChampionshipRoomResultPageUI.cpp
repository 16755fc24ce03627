#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipRoomResultPageUI)

void ChampionshipRoomResultPageUI::Apply(const Championship::RoomInfo& room, const Championship::User& user) {
    constexpr int placeOfPlayer = 951074, isOver = 951075;
    if (!room.isJoinRoom) return UIUtil::SetText(label_Result, isOver, room.roomName);
    UIUtil::SetText(label_Result, placeOfPlayer, room.roomName,
                    Championship::Utility::GetRankName(user.roundNo, room.totalRoundNo, room.isDivision()));
}
