/*
 * Writes a single line of text about a finished room: the player's place, or just that the cup has
 * its winner.
 */
#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipScene.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipRoomResultPageUI)

void ChampionshipRoomResultPageUI::Apply(const Championship::RoomInfo& room, const Championship::User& user) {
    // Who didn't join has no place to tell, so the user isn't looked at.
    if (!room.isJoinRoom) return UIUtil::SetText(label_Result, Texts::hasItsWinner, room.roomName);
    UIUtil::SetText(label_Result, Texts::placeOfPlayer, room.roomName,
                    Championship::Utility::GetRankName(user.roundNo, room.totalRoundNo, room.isDivision()));
}
