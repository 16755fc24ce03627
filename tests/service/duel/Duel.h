#pragma once
#include <cstdlib>

#include "service/duel/Rooms.h"
#include "tests/service/duel/Noise.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/SeatedGame.h"

// A packet is on its way for some steps, and none overtakes another.
class Line {
public:
    void Put(Client::Packet packet, int now, int steps) {
        latest = std::max(latest, now + steps);
        if (!noise || (isSpoilt && !isSpoilt(packet.id))) {
            packets.push_back({latest, std::move(packet)});
            return;
        }
        for (auto& arriving : noise->Spoil(std::move(packet))) packets.push_back({latest, std::move(arriving)});
    }
    std::vector<Client::Packet> Take(int now, size_t most = SIZE_MAX) {
        std::vector<Client::Packet> taken;
        for (; !packets.empty() && packets.front().first <= now && taken.size() < most; packets.pop_front())
            taken.push_back(std::move(packets.front().second));
        return taken;
    }

    std::optional<Noise> noise;
    std::function<bool(uint16_t id)> isSpoilt;  // all, without one

private:
    std::deque<std::pair<int, Client::Packet>> packets;
    int latest = 0;
};

// Two games, each with its field and its hands, and the real match server between them. Time is the same for all three.
struct Duel : WithRivals {
    using Side = Service::Duel::Side;
    static constexpr Side away = Service::Duel::away, home = Service::Duel::home;

    struct Delay {
        int steps = 0, jitter = 0;  // each way; there are fifty steps in a second
    };
    struct Seat {
        Rival* rival = nullptr;
        Match::Exhibition match;
        std::unique_ptr<SeatedGame> game;
        Line toGame, toServer;
        SeatedGame::Said said;
        bool hasLeft = false;
        std::optional<Client::Packet> result;
    };

    static int ClubOf(int team) {
        for (int club : Match::Exhibition::Clubs())
            if (club % 100 == team) return club;
        throw Error("the league has no such club");
    }

    void Meet(uint64_t seed, int playTypeTID) {
        kim.Search(playTypeTID), lee.Search(playTypeTID);
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        const std::array<Rival*, 2> rivals{&lee, &kim};
        const std::array<int, 2> teams{int(seed % 10) + 1, int((seed + seed / 10) % 10) + 1};
        for (Rival* rival : rivals) ASSERT_EQ(TakeSeat(*rival), Net::ReturnCode::S_SUCCESS);
        for (Side side : {away, home}) ASSERT_EQ(BringTeam(*rivals[side], teams[side]), Net::ReturnCode::S_SUCCESS);
        for (Rival* rival : rivals)
            ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1}), Net::ReturnCode::S_SUCCESS);
        for (Side side : {away, home}) {
            const Match::Exhibition match{.awayClub = ClubOf(teams[away]),
                                          .homeClub = ClubOf(teams[home]),
                                          .awayStarter = 1,
                                          .homeStarter = 1,
                                          .module = Match::PlayModuleType::NetPlay,
                                          .isHomeUser = side == home,
                                          .seed = 2 * seed + side};
            seats[side] = {rivals[side], match, std::make_unique<SeatedGame>(match, side == home, manner)};
        }
        Random::SeedAll(seed);
        lines.emplace(seed, "lines");
        began = server.seconds();
    }

    // His machine fails.
    void DropOut(Side side) {
        seats[side].rival->seat.reset();
        seats[side] = {seats[side].rival, seats[side].match};
    }
    void ComeBack(Side side) {
        Seat& seat = seats[side];
        ASSERT_EQ(TakeSeat(*seat.rival), Net::ReturnCode::S_SUCCESS);
        ASSERT_EQ(BringTeam(*seat.rival, 1), Net::ReturnCode::S_SUCCESS) << "what his room begins with";
        seat.game = std::make_unique<SeatedGame>(seat.match, side == home, manner);
    }

    // Both games move on, and hear what has reached them.
    void Step(int now) {
        constexpr int stepsInSecond = 50;
        auto lag = [&] { return delay.steps + lines->Int(0, delay.jitter + 1); };
        for (Seat& seat : seats)
            if (seat.game) seat.game->Begin(seat.toGame.Take(now, 1));
        bool isNews = now % stepsInSecond == 0;
        for (Seat& seat : seats) {
            if (!seat.game) continue;
            seat.said = seat.game->End();
            if (seat.said.isBroken) throw Error("the match has broken off");
            // Its next screen asks for the result.
            if (seat.said.state == Match::GameStateType::GameExit && !std::exchange(seat.hasLeft, true)) {
                seat.rival->seat->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit});
                isNews = true;
            }
            for (auto& packet : seat.said.packets) {
                OnSaid(seat, packet);
                seat.toServer.Put(std::move(packet), now, lag());
            }
            for (auto& packet : seat.toServer.Take(now))
                if (seat.rival->seat->isOpen()) {
                    seat.rival->seat->SendPacket(packet.id, packet.body);
                    isNews = true;
                }
        }
        if (!isNews) return;
        // A little quicker than the games', so that no second ends just with a step: chance would decide what follows.
        constexpr double serversStep = Clock::step * 1.01;
        server.skippedSeconds += began + now * serversStep - server.seconds();
        // Twice: what one has said is passed on to the other.
        for (int i = 0; i < 2; ++i)
            for (Seat& seat : seats)
                if (seat.game) HearServer(seat, now, lag());
    }

    // All that the server has to say by now. It hangs up on who talks nonsense.
    void HearServer(Seat& seat, int now, int steps) {
        seat.rival->seat->Send(NetResumeCheckConnection{+SERVER_TYPE::ASERVER});
        while (auto packet = seat.rival->seat->Next(&server)) {
            if (packet->id == NetResumeCheckConnectionResult::id) return;
            if (packet->id == Net::E_MATCH_GAME_RESULT::id) seat.result = packet;
            OnHeard(seat, *packet);
            seat.toGame.Put(*std::move(packet), now, steps);
        }
        if (seat.rival->seat->isOpen()) throw Error("the match server is silent");
    }
    virtual void OnHeard(Seat& seat, const Client::Packet& packet) {}
    virtual void OnSaid(Seat& seat, Client::Packet& packet) {}

    void Part() {
        seats = {};
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }

    Rival kim = Enter("kim"), lee = Enter("lee");
    Service::Duel::BothSides<Seat> seats;
    Delay delay;
    ScriptedHands::Manner manner = ScriptedHands::Manner::Awake;  // of both players

private:
    std::optional<Random> lines;
    double began = 0;
};

inline int Setting(const char* name, int usual) {
    const char* text = std::getenv(name);
    return text ? std::atoi(text) : usual;
}
