#include "protocol/packets/LoginPackets.h"
#include "service/Attendance.h"
#include "service/Day.h"
#include "service/Friends.h"
#include "service/Handler.h"
#include "service/Mail.h"
#include "service/Missions.h"
#include "service/Names.h"
#include "service/Vip.h"

namespace Service {
// The player has come to the lobby: time for what the day brings.
static const Handler loginEvent([](Session& player, const Net::N_MAINSCENE_LOGIN_EVENT&) {
    player.bulletins.Subscribe(player);
    Names::ReplaceForbidden(player);
    Mail::KeepWhileClosed(player);
    Friends::NoteVisit(player);
    Attendance::GiveToday(player);
    Vip::GiveToday(player);
    if (!Missions::Done(player, MissionType::Login, 0, Day::Today())) Missions::Count(player, MissionType::Login);
});
}  // namespace Service
