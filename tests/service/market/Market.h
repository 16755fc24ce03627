/*
 * Lets several players use one service's auction inside a single test, each through his own client
 * and with packets. A Trader logs in when he is made, and his requests run the server while they
 * wait for the answer. WithMarket owns the store, the server and the traders; the store outlives a
 * server, so Start can replace the server and log players in again with cards, gold and listings
 * as they were. Tests move the time with Pass.
 */
#pragma once
#include "cards/tables/PlayerTBL.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/packets/AuctionPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/LoadPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/MailPackets.h"
#include "runtime/base/Clock.h"
#include "service/market/Listings.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "tests/service/Client.h"

// A player of the auction, without a game around him.
class Trader {
public:
    // Device and secret follow from the name, so the same name comes back to the same account,
    // also on a new server over the same store. The waits must stand in the order in which the
    // packets arrive, since Next drops what it passes over.
    Trader(Service::Server& server, uint16_t port, const std::string& name)
        : server(server), client(port, server.client) {
        const auto login = Ask<Net::A_ACCOUNT_LOGIN>(
            Net::R_ACCOUNT_LOGIN{{.deviceID = Ascii(name)}, Ascii("a long secret of " + name)});
        if (login.isNewAccount) client.Send(Net::R_ACCOUNT_CREATE());
        load = Await<Net::E_LOAD_GAMEINFO>();
        Await<Net::E_LOAD_CHAMP_SERVER_INFO>();
        if (login.isNewAccount) Ask<Net::A_MYCLUB_CREATE>(Net::R_MYCLUB_CREATE{1});
    }

    // The answer; `code` is how it began.
    template <class Answer>
    Answer Ask(const auto& request) {
        client.Send(request);
        return Hear<Answer>();
    }
    template <class Answer>
    Answer Hear() {
        auto packet = Next(Answer::id);
        PacketRead reader(packet.body);
        // The answer starts with its code in two bytes. From firstError on nothing more is read
        // and the fields keep their defaults, so they mean something only after a look at `code`.
        code = Net::ReturnCode(reader.ReadUInt16());
        return +code < Net::firstError ? ReadFields<Answer>(reader) : Answer();
    }
    void Send(const auto& request) { client.Send(request); }  // who asks isn't waited for

    template <class Event>
    Event Await() {
        auto packet = Next(Event::id);
        PacketRead reader(packet.body);
        return ReadFields<Event>(reader);
    }

    int64_t account() const { return load.accountID; }

    Net::E_LOAD_GAMEINFO load;  // as he came in
    Net::ReturnCode code{};

private:
    Client::Packet Next(int id) {
        // Packets with another id are dropped on the way, so an event that comes during an Ask
        // can't be awaited afterwards.
        while (auto packet = client.Next(&server))
            if (packet->id == id) return *packet;
        throw Error("no answer");
    }

    Service::Server& server;
    Client client;
};

// Several clubs and neighbours at the service's auction.
struct WithMarket {
    static constexpr int hour = 3600, day = 24 * hour;
    static constexpr int64_t neighbour = Service::Neighbours::firstAccount + 500'000;

    WithMarket() {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        for (ITable* table : TableRegister::Known()) table->Initialize();
        Start({"kim", "lee", "mia"});
        for (auto& trader : traders) SetGold(trader, 100'000);
    }
    // The service, and all players anew.
    void Start(const std::vector<std::string>& names) {
        // The traders hold references to the server, so they go before it is replaced.
        traders.clear();
        server.emplace(store, client);
        port = server->Listen(SERVER_TYPE::GSERVER);
        for (auto& name : names) traders.emplace_back(*server, port, name);
    }

    // Only what a test does then happens on the market.
    void KeepNeighboursOut() {
        store.Run("DELETE FROM listing");
        store.Run("DELETE FROM card WHERE account = 0");
        store.Run("UPDATE marketCrowd SET time = 9e15");
        // RAISE(IGNORE) drops the row without an error, so whoever inserts it carries on. Accounts
        // 1'000'000 and 1'500'000 lie just outside the range and can still bid.
        store.Run(
            "CREATE TRIGGER quiet BEFORE INSERT ON bid WHEN new.account BETWEEN 1000001 AND 1499999"
            " BEGIN SELECT RAISE(IGNORE); END");
    }

    // A card in his inventory, and well trained.
    int Give(const Trader& trader, int cardTID) {
        store.Run(
            "INSERT INTO card (account, tid, isTradeable, exp, trainings, trained, enhance, enhancePoint, skill1)"
            " VALUES (?, ?, 1, 40, 2, '0203', 1, 7, 101)",
            trader.account(), cardTID);
        return int(store.lastId());
    }
    void SetGold(const Trader& trader, int64_t amount) {
        store.Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (?, 0, 0, ?)", trader.account(),
                  amount);
    }
    int64_t Gold(const Trader& trader) {
        return *store.Value<int64_t>("SELECT amount FROM wallet WHERE account = ? AND type = 0", trader.account());
    }
    // What he paid for it to be told; it opens after a minute.
    int64_t PutUp(Trader& seller, int cardUID, int64_t price, Service::Market::SellType type) {
        return seller.Ask<Net::A_AUCTION_REGIST>(Net::R_AUCTION_REGIST{cardUID, price, 1, uint8_t(+type)}).tradeNo;
    }
    // A card of a neighbour's, for an hour.
    int64_t OfNeighbour(int cardTID, int64_t price, Service::Market::SellType type) {
        int64_t tradeNo = 0;
        const int64_t now = Service::Day::UnixNow();
        // Add wants a player's session, so the first trader's is borrowed; the seller is still the
        // neighbour. The listing opens at once, without the minute that one from PutUp has to
        // wait.
        server->As(traders[0].account(), [&](Service::Session& player) {
            tradeNo = Service::Market::Add(player, {.seller = neighbour,
                                                    .sellType = type,
                                                    .price = price,
                                                    .opens = now,
                                                    .ends = now + hour,
                                                    .cardTID = cardTID,
                                                    .cardUID = Service::Cards::Make(player, cardTID, {})});
        });
        return tradeNo;
    }
    std::vector<Net::MailData> Letters(Trader& trader) {
        return trader.Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 200}).mailDatas;
    }
    static void Pass(int seconds) { Clock::MoveDate(TimeSpan::FromSeconds(seconds)); }

    Service::Store store{":memory:"};
    const Guid client = Guid::Random();
    std::optional<Service::Server> server;
    uint16_t port = 0;
    // A deque, because tests keep references to its traders, and those stay valid while others are
    // added at the end. Start makes them invalid all the same.
    std::deque<Trader> traders;
};
