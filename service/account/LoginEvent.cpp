/*
 * Greets a player who reaches the main scene by handing him to each service that has something to
 * do on his arrival, from bulletins and names to attendance, VIP and missions. The steps run one
 * after another in the order written, and the message gets no answer.
 */
#include "protocol/packets/LoginPackets.h"
#include "service/account/Experience.h"
#include "service/account/Names.h"
#include "service/duel/QuickMatching.h"
#include "service/lobby/Attendance.h"
#include "service/lobby/Bulletins.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/shop/Vip.h"
#include "service/social/Friends.h"
#include "service/social/InvitingNeighbours.h"

namespace Service {
// The player has come to the lobby: time for what the day brings.
static const Handler loginEvent([](Session& player, const Net::N_MAINSCENE_LOGIN_EVENT&) {
    player.server.The<Bulletins>().Subscribe(player);
    Names::ReplaceForbidden(player);
    Friends::Welcome(player);
    Experience::CatchUp(player);
    player.server.The<InvitingNeighbours>().Welcome(player.account);
    player.server.The<Duel::QuickMatching>().Welcome(player);
    Attendance::GiveToday(player);
    Vip::GiveToday(player);
    Missions::NoteVisit(player);
});
}  // namespace Service
