#pragma once
#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "service/duel/Rooms.h"
#include "service/missions/Missions.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

// Two players without a field play a quick match of four innings, step by step: kim at home, lee away.
struct ScriptedDuel : WithRivals {
    using WithRivals::WithRivals;
    using enum Net::ReturnCode;
    using Side = Service::Duel::Side;
    static constexpr Side away = Service::Duel::away, home = Service::Duel::home;
    static constexpr double aWholeMatch = 600;
    Rival kim = Enter("kim"), lee = Enter("lee");

    void Begin(unsigned seed) {
        kim.Search(), lee.Search();
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        const std::pair<Rival*, int> both[] = {{&kim, 11}, {&lee, 12}};
        for (auto [rival, team] : both) ASSERT_EQ(TakeSeat(*rival), S_SUCCESS);
        for (auto [rival, team] : both) ASSERT_EQ(BringTeam(*rival, team), S_SUCCESS);
        for (auto [rival, team] : both)
            ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
        games[home].emplace(*kim.seat, home, seed), games[away].emplace(*lee.seat, away, seed + 1);
        for (auto& game : games) game->Load();
        server.playedAhead = aWholeMatch;
    }

    enum Leaving { Stays, HangsUp, FallsSilent, TalksNonsense, GivesUp };
    // Until nothing more happens. Lee leaves once he has heard so many packets.
    void Play(Leaving leaving = Stays, int packetsUntilThen = 0) {
        for (int quiet = 0; quiet < 400; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            if (quiet % 50 == 49 && leaving == TalksNonsense && !games[away])
                lee.seat->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Wait});  // nobody has asked him that
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                if (games[home]->lastHeard != Net::E_MATCH_LATENCY::id) quiet = 0;
            }
            if (!games[away]) continue;
            if (auto packet = lee.seat->Take()) {
                games[away]->Hear(*packet);
                quiet = 0;
                --packetsUntilThen;
            }
            if (leaving == Stays || packetsUntilThen > 0) continue;
            games[away].reset();
            if (leaving == HangsUp) lee.seat.reset();
        }
    }
    void PlayUntilLeeHasHeard(int packets) {
        PlayWhile([&] { return leeHeard < packets; });
    }
    void PlayUntilKimHasHeard(int packets) {
        PlayWhile([&] { return kimHeard < packets; });
    }
    void PlayWhile(const std::function<bool()>& isEarly) {
        kimHeard = leeHeard = 0;
        for (int quiet = 0; quiet < 400 && isEarly(); ++quiet) {
            quiet % 100 < 99 ? void(server.Serve(0)) : Pass(1);
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                ++kimHeard;
                quiet = 0;
            }
            if (!games[away]) continue;
            if (auto packet = lee.seat->Take()) {
                games[away]->Hear(*packet);
                ++leeHeard;
                quiet = 0;
            }
        }
    }
    // Whoever is there, until nothing more happens or they have heard so much.
    void PlayOn(int packets = 100'000) {
        for (int quiet = 0; quiet < 400 && packets > 0; ++quiet) {
            quiet % 100 < 99 ? void(server.Serve(0)) : Pass(61);
            for (Side side : {away, home}) {
                const auto packet = games[side] ? (side == home ? kim : lee).seat->Take() : std::nullopt;
                if (!packet || packet->id == Net::E_MATCH_LATENCY::id) continue;
                games[side]->Hear(*packet);
                quiet = 0;
                --packets;
            }
        }
    }
    int KimsLead() const {
        int lead = 0;
        for (auto& half : games[home]->result->scores) lead += half.inningType == home ? half.runs : -half.runs;
        return lead;
    }
    // What the lobby says to who comes there while his match goes on without him.
    using Told = Net::E_QUICKMATCH_EXERCISE_INVITE;
    std::optional<Told> ComeToLobby(Rival& rival) {
        std::optional<Told> offer;
        news.clear();
        rival.game.Send(Net::N_MAINSCENE_LOGIN_EVENT());
        rival.game.Send(Net::R_QUICKMATCH_RECORDS());  // whose answer is the last that he hears
        while (auto packet = rival.game.Next(&server)) {
            PacketRead body(packet->body);
            if (packet->id == Net::A_QUICKMATCH_RECORDS::id) break;
            if (packet->id != Told::id) continue;
            const Told told = ReadFields<Told>(body);
            if (told.modeType == Told::NoWayBack) continue;  // from before he came
            const bool leadsBack = told.modeType == Told::BackToMatch || told.modeType == Told::Won;
            leadsBack ? void(offer = told) : news.push_back(told.modeType);
        }
        return offer;
    }
    void DropOut(Rival& rival, Side side) { games[side].reset(), rival.seat.reset(); }
    void TakeSeatAgain(Rival& rival) {
        ASSERT_TRUE(ComeToLobby(rival));
        ASSERT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(rival.game, Net::R_QUICKMATCH_EXERCISE_ANSWER{1}), S_SUCCESS);
        ASSERT_TRUE(HearsOfMatch(rival));
        ASSERT_EQ(TakeSeat(rival), S_SUCCESS);
    }
    // The other one hears that he has won.
    void GiveUp(Side quitter) {
        Rival &leaves = quitter == home ? kim : lee, &stays = quitter == home ? lee : kim;
        leaves.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        for (int i = 0; i < 20; ++i) server.Serve(0);
        DropOut(leaves, quitter);
        Pass(2);
        for (int quiet = 0; quiet < 200; ++quiet) {
            server.Serve(0);
            if (auto packet = stays.seat->Take()) {
                games[Service::Duel::Other(quitter)]->Hear(*packet);
                quiet = 0;
            }
        }
    }
    // From the lobby into his match, whose room stands as he has left it.
    void GoBack(Rival& rival, Side side) {
        ReturnToRoom(rival, side);
        games[side].emplace(*rival.seat, side, 77u);
        games[side]->Load();
    }
    void ReturnToRoom(Rival& rival, Side side) {
        TakeSeatAgain(rival);
        Pass(2);
        ASSERT_TRUE(Hears<Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA>(*rival.seat));
        ASSERT_EQ(BringTeam(rival, 11), S_SUCCESS) << "what his room begins with";
        auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER>(*rival.seat);
        ASSERT_TRUE(told && told->teams[side].accountID == rival.account);
        EXPECT_EQ(told->teams[away].quickTeamTID, 12) << "the teams are those of the match";
        for (int ready = 0; ready < 2; ++ready) ASSERT_TRUE(Hears<Net::E_MATCHROOM_READY>(*rival.seat));
    }
    int GamesOf(const Rival& rival, const char* what) {
        return store
            .Value<int>(std::string("SELECT ") + what + " FROM quickMatchTally WHERE account = ? AND opponent = 1",
                        rival.account)
            .value_or(0);
    }
    int TimesDone(const Rival& rival, MissionType what) {
        int times = 0;
        server.As(rival.account, [&](Service::Session& player) { times = Service::Missions::Done(player, what); });
        return times;
    }

    const Service::Duel::Scorebook& Book() { return server.The<Service::Duel::Rooms>().With(kim.account)->match->book; }
    int Games() { return store.Value<int>("SELECT count(*) FROM quickMatchGame").value_or(0); }

    Service::Duel::BothSides<std::optional<ScriptedGame>> games;
    int kimHeard = 0, leeHeard = 0;
    std::vector<uint8_t> news;  // in the lobby
};

// The service begins anew with what it had written when it was killed.
class NextRun : TemporaryFolder {
    struct Match : ScriptedDuel {
        using ScriptedDuel::ScriptedDuel;
        void TestBody() override {}
    };

public:
    explicit NextRun(ScriptedDuel& killed) {
        killed.store.Run("VACUUM INTO ?", path + "/service.db");
        match.emplace(path + "/service.db");
    }
    ScriptedDuel* operator->() { return &*match; }
    ScriptedDuel& operator*() { return *match; }

private:
    std::optional<Match> match;
};
