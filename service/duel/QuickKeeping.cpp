// A match of two people outlives the service: who hosts it may close his game, or lose it, while both play.
#include "protocol/packets/InvitationPackets.h"
#include "runtime/base/Log.h"
#include "service/account/Names.h"
#include "service/duel/QuickMatching.h"
#include "service/matches/KeptMatches.h"

namespace Service::Duel {
namespace {
using News = Net::E_QUICKMATCH_EXERCISE_INVITE;

// `book` is that of the last pitch, none before the first. Who has given up is counted by his side's bit.
// `matchNews` waits for the player's next visit to the lobby.
const Schema duels("duels", {"CREATE TABLE duel (id INTEGER PRIMARY KEY, home INTEGER NOT NULL, away INTEGER NOT NULL,"
                             " kind INTEGER NOT NULL, playType INTEGER NOT NULL, room BLOB NOT NULL, book BLOB,"
                             " givenUp INTEGER NOT NULL DEFAULT 0);"
                             "CREATE TABLE matchNews (account INTEGER NOT NULL, opponent TEXT NOT NULL,"
                             " mode INTEGER NOT NULL)"});

int BitOf(Side side) { return 1 << side; }

void TellLater(Store& store, int64_t account, int64_t opponent, News::Mode what) {
    store.Run("INSERT INTO matchNews (account, opponent, mode) VALUES (?, ?, ?)", account, Names::Of(store, opponent),
              what);
}
}  // namespace

void QuickRoom::Keep(Room& room) {
    if (std::ranges::any_of(room.seats, [](auto& seat) { return Neighbours::isOne(seat.account); })) return;
    server.store.Run("INSERT INTO duel (home, away, kind, playType, room) VALUES (?, ?, ?, ?, CAST(? AS BLOB))",
                     room.seats[home].account, room.seats[away].account, kind, rule->TID,
                     KeptMatches::Stored(Describe(room)));
    keptID = server.store.lastId();
    KeepBook(room);
}

// From the first batter on it can be taken up where it stands. While a turn is played both games wait for this, so it
// doesn't wait for the disk: at worst a power cut takes the match back to the batter.
void QuickRoom::KeepBook(Room& room) {
    room.match->keepBook = [this, &room] {
        std::optional<Store::Hurry> hurry;
        if (room.match->isBeingPlayedOut()) hurry.emplace(server.store);
        server.Transact([&] {
            server.store.Run("UPDATE duel SET book = CAST(? AS BLOB) WHERE id = ?",
                             KeptMatches::Stored(room.match->BookSoFar()), keptID);
        });
    };
}

void QuickRoom::OnGivenUp(Room& room, Side side) {
    room.match->GiveUp(side);
    server.store.Run("UPDATE duel SET givenUp = givenUp | ? WHERE id = ?", BitOf(side), keptID);
    const auto& other = room.seats[Other(side)];
    Session* winner = other.game || other.hasGivenUp ? nullptr : server.Find(other.account);
    if (winner) OfferWayBack(*winner, room);
}

void QuickRoom::Forget() { server.store.Run("DELETE FROM duel WHERE id = ?", keptID); }

void QuickRoom::TakeUp(Server& server) {
    for (auto& [id, homeAccount, awayAccount, kind, playType, told, book, givenUp] :
         server.store.Rows<int64_t, int64_t, int64_t, int, int, std::string, std::string, int>(
             "SELECT id, home, away, kind, playType, room, ifnull(book, ''), givenUp FROM duel")) {
        Room* opened = nullptr;
        try {
            const auto described = KeptMatches::Restored<Net::E_NETWORKMATCH_MATCH_ENTER>(told);
            auto mode = std::make_unique<QuickRoom>(server, Kind(kind), described.creator,
                                                    PlayTypeSettingTBL::GetData(playType));
            QuickRoom& talk = *mode;
            talk.keptID = id;
            opened = &server.The<Rooms>().Add(homeAccount, awayAccount, std::move(mode));
            for (Side side : {away, home}) opened->seats[side].hasGivenUp = givenUp & BitOf(side);
            talk.TakeUp(*opened, described, book);
        } catch (const std::exception& error) {  // the others go on
            Log::Error(error.what());
            if (opened) server.The<Rooms>().Drop(*opened);
            TellLater(server.store, homeAccount, awayAccount, News::BrokenOff);
            TellLater(server.store, awayAccount, homeAccount, News::BrokenOff);
            server.store.Run("DELETE FROM duel WHERE id = ?", id);
        }
    }
}

void QuickRoom::TakeUp(Room& room, const Net::E_NETWORKMATCH_MATCH_ENTER& told, const std::string& book) {
    stadiumTID = told.stadiumTID;
    weatherSettingTID = told.weatherSetting;
    timeSettingTID = told.timeSetting;
    described = server.seconds();
    for (Side side : {away, home}) {
        parties[side].team = QuickTeam::Described(told, side);
        pitchCount = told.teams[side].pitchCount;
    }
    Prepare(room);
    if (!book.empty()) {
        const Bytes bytes(book.begin(), book.end());
        PacketRead packet(bytes);
        FieldReader reader(packet);
        room.match->book.Fields(reader);
    }
    for (Side side : {away, home})
        if (room.seats[side].hasGivenUp) room.match->GiveUp(side);
    room.match->TakeUp();
    KeepBook(room);
}

// --- What became of a match, for who hasn't seen its end ---

// Not of one against a neighbour, which ends as he leaves it. Who is still there sees the end himself, unless his line
// drops or the service is killed before his game hears of it.
void QuickRoom::LeaveWord(const Room& room, Side side, const LiveMatch::Result& result) {
    const auto& seat = room.seats[side];
    if (!keptID) return;
    if (!seat.hasGivenUp)
        TellLater(server.store, seat.account, room.seats[Other(side)].account,
                  seat.game || !result.hasLeft[side] ? News::Ended
                  : result.isExcused[side]           ? News::BrokenOff
                                                     : News::EndedWithoutHim);
    Session* player = seat.game ? nullptr : server.Find(seat.account);
    if (player) player->Send(News{kind, rule->TID, "", News::NoWayBack});
}

void QuickRoom::TakeBackWord(Session& player) {
    player.store().Run("DELETE FROM matchNews WHERE account = ? AND mode = ?", player.account, News::Ended);
}

bool QuickMatching::TellNews(Session& player) {
    const auto news = player.store().Rows<std::string, uint8_t>(
        "DELETE FROM matchNews WHERE account = ? RETURNING opponent, mode", player.account);
    for (auto& [opponent, mode] : news) player.Send(News{QuickRoom::AgainstFriend, 0, opponent, mode});
    return !news.empty();
}
}  // namespace Service::Duel
