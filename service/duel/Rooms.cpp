#include "service/duel/Rooms.h"

#include <algorithm>

#include "net/wire/SecureRandom.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "runtime/base/Log.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"

namespace Service::Duel {
namespace {
constexpr double secondsToJoin = 15;

const Handler join([](Session& game, const Net::R_USER_JOIN& asked,
                      Net::A_USER_JOIN&) { return game.server.The<Rooms>().Join(game, asked); },
                   Handler::For::Anybody);

bool IsHisGame(Session& game, int account, const std::string& login) {
    return game.server.Find(account) &&
           game.store().Value<int>("SELECT 1 FROM account WHERE id = ? AND login = ?", account, login).has_value();
}
}  // namespace

// Nobody waits for who is away. A neighbour has no game, and plays all the same.
bool Room::Holds(const Seat& seat) const {
    if (seat.isAway) return !isDecided && Neighbours::isOne(seat.account);
    const bool hasLeft = match && !seat.game && (isDecided || !mode->mayReturn(seat.hasGivenUp));
    return !hasLeft;
}

bool Room::isGivenUp() const {
    return std::ranges::none_of(seats, [&](const Seat& seat) { return mode->mayReturn(seat.hasGivenUp); });
}

void Room::Prepare(const Rules& rules, const BothSides<Squad>& squads, LiveMatch::Book book) {
    match.emplace(server, rules, squads, [this, book = std::move(book)](const LiveMatch::Result& result) {
        isDecided = true;
        book(result);
        if (result.hasLeft[home] || result.hasLeft[away]) return;
        Friends::HaveMet(server, seats[home].account, seats[away].account);
        Friends::HaveMet(server, seats[away].account, seats[home].account);
    });
}

void Room::Play(const Rules& rules, const BothSides<Squad>& squads, LiveMatch::Book book) {
    Prepare(rules, squads, std::move(book));
    Play();
}

void Room::Play() {
    for (Side side : {away, home})
        if (seats[side].game) match->Join(side, *seats[side].game);
    for (Side side : {away, home})
        if (!seats[side].game) match->Leave(side);
}

Room& Rooms::Add(int64_t homeAccount, int64_t awayAccount, std::unique_ptr<Mode> mode) {
    Room& room = rooms.emplace_back(server);
    room.mode = std::move(mode);
    room.opened = server.seconds();
    for (auto [side, account] : {std::pair(home, homeAccount), {away, awayAccount}})
        room.seats[side] = {int(account), SecureRandom<int32_t>(), nullptr, room.mode->IsAway(account)};
    return room;
}

void Rooms::Open(uint8_t gameType, int64_t homeAccount, int64_t awayAccount, std::unique_ptr<Mode> mode) {
    Room& room = Add(homeAccount, awayAccount, std::move(mode));
    for (Side side : {home, away})
        if (auto* player = room.seats[side].isAway ? nullptr : server.Find(room.seats[side].account)) {
            auto [host, port] = server.AddressFor(*player, SERVER_TYPE::ASERVER);
            room.mode->Call(*player, {room.seats[side].secret, gameType, {host}, port});
        }
}

Net::ReturnCode Rooms::Join(Session& game, const Net::R_USER_JOIN& asked) {
    if (Of(game)) return E_MATCHROOM_NO_PERMISSION;
    for (Room& room : rooms)
        for (Side side : {away, home}) {
            Room::Seat& seat = room.seats[side];
            if (seat.secret != asked.matchID || !IsHisGame(game, seat.account, asked.auth.deviceID)) continue;
            const bool isBack = room.match && room.mode->mayReturn(seat.hasGivenUp) && !room.isDecided;
            if (!isBack && (room.match || seat.game)) return E_MATCHROOM_NOT_FOUND_MATCH;
            seat.game = &game;
            seat.isAway = seat.hasGivenUp = false;
            game.account = seat.account;
            room.mode->OnJoin(room, side);
            if (isBack) room.match->Join(side, game);
            return S_SUCCESS;
        }
    return E_MATCHROOM_NOT_FOUND_MATCH;
}

Room* Rooms::Of(const Session& game) {
    auto found = std::ranges::find_if(
        rooms, [&](Room& room) { return room.seats[home].game == &game || room.seats[away].game == &game; });
    return found == rooms.end() ? nullptr : &*found;
}

Room* Rooms::With(int64_t account) {
    for (Room& room : rooms)
        for (Room::Seat& seat : room.seats) {
            if (seat.account == account && room.Holds(seat)) return &room;
        }
    return nullptr;
}

void Rooms::TellOff(Room& room, int64_t by) {
    for (Room::Seat& seat : room.seats) {
        if (seat.game)
            seat.game->Send(Net::E_MATCHROOM_DESTROY());
        else if (auto* player = server.Find(seat.account); player && seat.account != by)
            room.mode->TellOff(*player);
    }
}

void Rooms::Close(Room& room, int64_t by) {
    TellOff(room, by);
    Drop(room);
}

void Rooms::Drop(const Room& room) {
    rooms.remove_if([&](Room& other) { return &other == &room; });
}

// After the last play nothing is left to give up.
void Rooms::Quit(int64_t account) {
    Room* room = With(account);
    if (!room || !room->match || room->isDecided || room->match->isPlayedOut()) return;
    const Side side = room->SideOf(account);
    room->seats[side].hasGivenUp = true;
    room->mode->OnGivenUp(*room, side);
}

void Rooms::OnServiceEnds() {
    for (Room& room : rooms)
        if (room.match) room.match->EndIfPlayedOut();
}

// Not before the next second: it may book the match, which takes a transaction of its own.
void Rooms::LetQuittersGo(Room& room) {
    for (Side side : {away, home}) {
        Room::Seat& seat = room.seats[side];
        if (!seat.hasGivenUp || room.isDecided || !seat.game) continue;
        seat.game = nullptr;
        room.match->Leave(side);
    }
}

bool Rooms::IsOver(Room& room) {
    if (room.match) {
        LetQuittersGo(room);
        room.mode->OnSecond(room);
        if (room.isGivenUp()) room.match->EndRest();
        room.match->EverySecond();
        return room.match->isOver();
    }
    const bool isLate = !room.isFull() && server.seconds() - room.opened > secondsToJoin;
    if (!isLate && room.mode->IsPatient(room)) return false;
    TellOff(room);
    return true;
}

void Rooms::EverySecond() {
    rooms.remove_if([this](Room& room) {
        try {
            return IsOver(room);
        } catch (const std::exception& error) {  // the others play on
            Log::Error(error.what());
            return false;
        }
    });
}

void Rooms::OnClosed(Session& gone) {
    Room* room = Of(gone);
    if (!room) return;
    const Side side = room->SideOf(gone);
    room->seats[side].game = nullptr;
    if (!room->match) return Close(*room, gone.account);
    const bool hasSeenResult = room->isDecided;
    room->match->Leave(side);
    if (auto* player = server.Find(gone.account); player && hasSeenResult) room->mode->OnResultSeen(*player, side);
}
}  // namespace Service::Duel
