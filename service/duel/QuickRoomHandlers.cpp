// What two players ask for in the room of their quick match.
#include "service/duel/QuickRoom.h"
#include "service/server/Handler.h"

namespace Service::Duel {
namespace {
template <class Request, class Answer, class On>
Handler InRoom(On on) {
    return Handler([on](Session& game, const Request& asked, Answer&) {
        Room* room = game.server.The<Rooms>().Of(game);
        auto* talk = room ? dynamic_cast<QuickRoom*>(room->mode.get()) : nullptr;
        if (!talk) return E_MATCHROOM_NOT_FOUND_MATCH;
        on(*talk, *room, room->SideOf(game), asked);
        return S_SUCCESS;
    });
}

const Handler enter = InRoom<Net::R_NETWORKMATCH_LOAD_USERLINEUP_DATA, Net::A_NETWORKMATCH_LOAD_USERLINEUP_DATA>(
    [](QuickRoom& talk, Room& room, Side side, auto& asked) {
        talk.Enter(room, side, {asked.quickTeamTID, asked.uniformTID, asked.pitcherOrder, asked.lineup});
    });

const Handler changeTeam = InRoom<Net::R_MATCHROOM_USER_CHANGE, Net::A_MATCHROOM_USER_CHANGE>(
    [](QuickRoom& talk, Room& room, Side side, auto& asked) {
        talk.ChangeTeam(room, side, {asked.quickTeamTID, asked.uniformUID, asked.starter, asked.lineup});
    });

const Handler changeGame = InRoom<Net::R_MATCHROOM_GAME_CHANGE, Net::A_MATCHROOM_GAME_CHANGE>(
    [](QuickRoom& talk, Room& room, Side side, auto& asked) { talk.ChangeGame(room, side, asked); });

const Handler changeSides = InRoom<Net::R_MATCHROOM_HOME_AWAY_CHANGE, Net::A_MATCHROOM_HOME_AWAY_CHANGE>(
    [](QuickRoom& talk, Room& room, Side side, auto&) { talk.ChangeSides(room, side); });

const Handler ready = InRoom<Net::R_MATCHROOM_READY, Net::A_MATCHROOM_READY>(
    [](QuickRoom& talk, Room& room, Side side, auto& asked) { talk.SetReady(room, side, asked.isReady == 1); });

const Handler expel =
    InRoom<Net::R_MATCHROOM_EXPEL, Net::A_MATCHROOM_EXPEL>([](QuickRoom& talk, Room& room, Side side, auto&) {
        talk.RequireHost(room, side);
        if (Session* guest = room.seats[Other(side)].game) guest->Send(Net::E_MATCHROOM_EXPEL());
        room.server.The<Rooms>().Close(room);
    });

const Handler leave =
    InRoom<Net::R_MATCHROOM_DESTROY, Net::A_MATCHROOM_DESTROY>([](QuickRoom&, Room& room, Side, auto&) {
        if (room.match) throw Refusal{E_MATCHROOM_DESTROY_FAIL};
        room.server.The<Rooms>().Close(room);
    });
}  // namespace
}  // namespace Service::Duel
