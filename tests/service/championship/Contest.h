#pragma once
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "runtime/base/Clock.h"
#include "service/championship/Cup.h"
#include "service/championship/Progress.h"
#include "service/neighbours/Neighbours.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

// People who take part in championships of a service whose clock the test moves.
struct WithContest : WithRivals {
    static constexpr int oneInning = 1, upTo4 = 1, upTo8 = 2, upTo16 = 3, isFree = 1, costs500 = 2, leagueTeams = 1;
    static constexpr int teamTID = 202001;

    struct Contestant : Rival {
        explicit Contestant(Rival rival) : Rival(std::move(rival)) {}
        std::optional<Client> hall{};  // his connection to the championship server
    };
    void SetUp() override { server.The<Service::Cups::Calendar>(); }
    void TearDown() override { Clock::MoveDate(TimeSpan::FromSeconds(-double(passed))); }

    Contestant Come(const std::string& login, int gold = 10'000) {
        Contestant who(Enter(login));
        store.Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (?, ?, 0, ?)", who.account,
                  +MoneyType::Gold, gold);
        return who;
    }
    // The service ticks once, however long it was.
    void Later(int64_t seconds) {
        Clock::MoveDate(TimeSpan::FromSeconds(double(seconds)));
        passed += seconds;
        Pass(1);
    }

    // The answer with that code.
    template <class Answer>
    Answer Get(Client& client, const auto& request) {
        client.Send(request);
        while (auto packet = client.Next(&server)) {
            if (packet->id != Answer::id) continue;
            PacketRead reader(packet->body);
            code = Net::ReturnCode(reader.ReadUInt16());
            return +code < Net::firstError ? ReadFields<Answer>(reader) : Answer();
        }
        code = Net::ReturnCode::E_UNKNOWN;
        return {};
    }

    static Net::R_CHAMP_CREATE Room(int pin = 0, int costTID = isFree, int entryTID = upTo4) {
        return {.roomName = "Sunday Cup",
                .isSecret = pin != 0,
                .password = pin,
                .inningTID = oneInning,
                .entryTID = entryTID,
                .costTID = costTID,
                .playerTypeTID = leagueTeams,
                .teamTID = teamTID};
    }
    int Open(Contestant& host, const Net::R_CHAMP_CREATE& room = Room()) {
        const int seat = Get<Net::A_CHAMP_CREATE>(host.game, room).roomID;
        EXPECT_EQ(code, Net::ReturnCode::S_SUCCESS);
        EXPECT_EQ(EnterHall(host, seat), Net::ReturnCode::S_SUCCESS);
        return CupOf(host).id;
    }
    Net::ReturnCode Join(Contestant& guest, int room, int pin = 0) {
        const int seat = Get<Net::A_CHAMP_JOIN>(guest.game, Net::R_CHAMP_JOIN{room, pin, teamTID, {}}).roomID;
        return code == Net::ReturnCode::S_SUCCESS ? EnterHall(guest, seat) : code;
    }
    Net::ReturnCode EnterHall(Contestant& who, int seat) {
        who.hall.emplace(halls, server.client);
        return Ask<Net::A_USER_JOIN_CHAMP>(*who.hall, Net::R_USER_JOIN_CHAMP{{.deviceID = who.login}, seat});
    }
    Net::A_CHAMP_INFO Info(Contestant& who) { return Get<Net::A_CHAMP_INFO>(*who.hall, Net::R_CHAMP_INFO()); }
    Net::A_CHAMP_MATCH_START Start(Contestant& who, bool isReady = true) {
        return Get<Net::A_CHAMP_MATCH_START>(*who.hall, Net::R_CHAMP_MATCH_START{isReady});
    }

    Service::Cups::Cup CupOf(const Contestant& who) { return Service::Cups::Cup::Of(store, who.account).value(); }
    // His match on the match server, against the computer when nobody else comes.
    void Play(Contestant& player, int packets = INT32_MAX) {
        const bool hasResult = PlayUntil(player, [&] { return --packets <= 0; });
        EXPECT_EQ(hasResult, packets > 0);
    }
    // He is asked after each packet that he hears. True when he has seen the result.
    bool PlayUntil(Contestant& player, const std::function<bool()>& hasEnough) {
        const auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB>(*player.seat);
        if (!told) throw Error("he hears of no match");
        using namespace Service::Duel;
        const Side side = told->teams[home].userID == player.account ? home : away;
        ScriptedGame game(*player.seat, side, 7);
        game.Load();
        for (int quiet = 0; quiet < 300 && !game.result; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            if (auto packet = player.seat->Take()) {
                game.Hear(*packet);
                if (hasEnough()) break;
                if (game.lastHeard != Net::E_MATCH_LATENCY::id) quiet = 0;
            }
        }
        return game.result.has_value();
    }
    Net::ReturnCode TakeMatch(Contestant& player, uint32_t secret) {
        return TakeSeat(player, player.login, int32_t(secret));
    }

    int64_t Gold(const Contestant& who) {
        return *store.Value<int64_t>("SELECT amount FROM wallet WHERE account = ? AND type = ?", who.account,
                                     +MoneyType::Gold);
    }
    // In his letters of that kind; how many there are goes into `letters`.
    int64_t Posted(const Contestant& who, int kind) {
        letters = *store.Value<int>("SELECT count(*) FROM letter WHERE account = ? AND type = ?", who.account, kind);
        return store.Value<int64_t>("SELECT sum(count) FROM letter WHERE account = ? AND type = ?", who.account, kind)
            .value_or(0);
    }
    static constexpr int prize = 31, feeBack = 32;

    const uint16_t halls = server.Listen(SERVER_TYPE::CHAMPSERVER);
    Net::ReturnCode code{};
    int letters = 0;
    int64_t passed = 0;
};
