#pragma once
#include <map>

#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/change/Change.h"
#include "net/NetworkManager.h"
#include "protocol/packets/MatchPlanPackets.h"
#include "protocol/packets/MatchStepPackets.h"
#include "tests/net/BytesOf.h"

// The match server for one game in this process. It keeps no score of its own: it reads off the field how a play ended.
class Referee {
public:
    using Status = Net::MatchStatus;
    using Person = Net::MatchPlayerStatus;

    ~Referee() { NetworkManager::Inst().ResetSendQ(); }

    template <class Body>
    static void Tell(const Body& body) {
        const Bytes bytes = BytesOf(body);
        PacketRead packet(bytes, Body::id, +SERVER_TYPE::ASERVER);
        if (!Match::Instance::matchProtocol->OnRecvMessageAx(Body::id, packet))
            throw Error("the match doesn't take " + Net::NameOfId(Body::id));
    }
    static void Tell(Status status) { Tell(Net::E_MATCH_STATUS{uint8_t(status)}); }
    static void TellPlayers(Person home, Person away) {
        Tell(Net::E_PLAYER_STATUS{0, uint8_t(home), 0, uint8_t(away)});
    }

    // What the game has said since the last call, and nothing more.
    std::vector<uint16_t> Hear() {
        std::vector<uint16_t> ids;
        auto& net = NetworkManager::Inst();
        const std::vector<NetworkSend> said(net.SendQueue().begin(), net.SendQueue().end());
        net.ResetSendQ();
        for (auto& packet : said) {
            ids.push_back(packet.packetType);
            latest[ids.back()] = packet._buff;
        }
        return ids;
    }
    template <class Body>
    Body Latest() {
        PacketRead packet(latest.at(Body::id));
        return ReadFields<Body>(packet);
    }
    Status LatestStatus() { return Status(Latest<Net::N_MATCH_STATUS>().status); }

    // Hears the game and begins what comes next. Every status that it doesn't wait for is passed over.
    void Serve() {
        for (uint16_t id : Hear()) Answer(id);
    }

    Person home = Person::View, away = Person::Disconnect;
    std::vector<Status> reports;  // those that were waited for
    int pauses = 0;

private:
    static Match::GameInfo& Info() { return Match::Instance::gameInfo(); }
    static int CardOf(const Match::Player* player) { return player ? player->cardTID() : 0; }

    void Answer(uint16_t id) {
        switch (id) {
            case Net::N_PLAYER_STATUS::id:
                if (Latest<Net::N_PLAYER_STATUS>().status != +Person::Loading) return;
                Tell(Net::E_MATCH_INFO{.viewer = home == Person::View,
                                       .status = uint8_t(Status::Ready),
                                       .inning = uint8_t(Info().inning()),
                                       .homePauses = 3,
                                       .awayPauses = 3});
                return Await(Status::Ready);
            case Net::N_MATCH_STATUS::id:
                if (LatestStatus() != awaited) return;
                reports.push_back(awaited);
                return GoOn();
            case Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id: hasPitch = true; return Throw();
            case Net::N_MATCH_PREPARE2THROW_BATTER_COMPLETE::id: hasRunners = true; return Throw();
            case Net::N_MATCH_PAUSE::id: return Pause(Latest<Net::N_MATCH_PAUSE>());
            case Net::N_MATCH_PLAYER_CHANGE::id: {
                const auto wish = Latest<Net::N_MATCH_PLAYER_CHANGE>();
                return Tell(Net::E_MATCH_PLAYER_CHANGE{Net::E_MATCH_PLAYER_CHANGE::List, wish.isAway, wish.changes});
            }
            case Net::N_MATCH_SITUATION::id:
                for (auto& seen : Latest<Net::N_MATCH_SITUATION>().situations) news.push_back({++told, seen});
                return;
            default: return;
        }
    }

    void Await(Status status) { awaited = status; }
    void Begin(Status step, Status end) {
        Await(end);
        Tell(step);
    }

    void GoOn() {
        switch (std::exchange(awaited, Status::Max)) {
            case Status::Ready: TellPlayers(home, away); return Begin(Status::Start, Status::Start);
            case Status::Start: return Begin(Status::Intro, Status::IntroComplete);
            case Status::IntroComplete: return Admit();
            case Status::InPlayEnd: return ScoreRuns();
            case Status::ScoreComplete: return Begin(Status::TurnEnd, Status::TurnEndComplete);
            case Status::TurnEndComplete: return EndTurn();
            case Status::ChangeInningComplete: return Admit();
            case Status::BatterAdmissionComplete:
            case Status::ChangePlayerComplete: return Tell(Net::E_MATCH_PREPARE2THROW());
            default: return;
        }
    }

    void Admit() {
        using Count = BatterRecordType;
        const Match::Team& batting = Match::Instance::attackTeam();
        const Match::PlayerRecorder& batter = *batting.batters.at(size_t(order[size_t(half)]))->recorder;
        auto count = [&](Count type) { return uint16_t(batter.GetRecord(type)); };
        Await(Status::BatterAdmissionComplete);
        Tell(Net::E_MATCH_BATTER_ADMISSION{uint8_t(order[size_t(half)]), count(Count::Bat), count(Count::Hit1),
                                           count(Count::Hit2), count(Count::Hit3), count(Count::Homerun), bases,
                                           uint8_t(Info().inning()), uint8_t(half)});
    }

    void Throw() {
        if (!hasPitch || !hasRunners) return;
        hasPitch = hasRunners = false;
        Net::E_MATCH_THROW both{Latest<Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE>(),
                                Latest<Net::N_MATCH_PREPARE2THROW_BATTER_COMPLETE>()};
        Await(Status::InPlayEnd);
        Tell(both);
    }

    // A foul and a quiet pick-off end the turn by themselves.
    void ScoreRuns() {
        using Runners = Engine::RunnerCountType;
        const int runs = Match::AIFunc::GetRunnerCount(Runners::score);
        if (!runs) return Begin(Status::TurnEnd, Status::TurnEndComplete);
        const bool isTop = half == Match::InningType::Top;
        Await(Status::ScoreComplete);
        Tell(Net::E_MATCH_GAME_SCORE{uint8_t(Info().awayScore() + (isTop ? runs : 0)),
                                     uint8_t(Info().homeScore() + (isTop ? 0 : runs))});
    }

public:
    // To be called as the turn ends, while everybody still has the role in which he began it.
    void NoteField() {
        if (awaited == Status::InPlayEnd) Await(Status::TurnEndComplete);
        isNextBatter = Info().IsNextBatter();
        isOver = Info().IsGameEnd();
        bases = {};
        for (int from = isNextBatter ? 0 : 1; from < 4; ++from) {
            const auto* runner = Engine::Instance::GetRunner(Match::offenseRoles[from]);
            const Match::Player* player = Match::Instance::GetPlayer(Match::offenseRoles[from]);
            if (!runner || !player || runner->isOut || runner->isScore) continue;
            bases.at(size_t(std::clamp(+runner->targetBase, 1, 3) - 1)) = player->cardTID();
        }
    }

private:
    void EndTurn() {
        Tell(Net::E_MATCH_SITUATION{std::exchange(news, {})});
        if (isNextBatter) order[size_t(half)] = (order[size_t(half)] + 1) % 9;
        if (isOver) return Tell(Status::End);
        if (Info().outCount() >= 3) {
            half = half == Match::InningType::Top ? Match::InningType::Bottom : Match::InningType::Top;
            bases = {};
            Await(Status::ChangeInningComplete);
            return Tell(Net::E_MATCH_INNING_CHANGE{.battingIndex = uint8_t(order[size_t(half)]),
                                                   .isHome = half == Match::InningType::Bottom,
                                                   .awayScore = uint8_t(Info().awayScore()),
                                                   .homeScore = uint8_t(Info().homeScore())});
        }
        Tell(Net::E_MATCH_RUNNER_INFO{bases, uint8_t(Info().inning()), uint8_t(half)});
        isNextBatter ? Admit() : Tell(Net::E_MATCH_PREPARE2THROW());
    }

    void Pause(const Net::N_MATCH_PAUSE& wish) {
        Await(Status::ChangePlayerComplete);
        if (!wish.isPause) return Tell(Net::E_MATCH_PLAYER_CHANGE{Net::E_MATCH_PLAYER_CHANGE::Over, bool(wish.isAway)});
        ++pauses;
        Tell(Net::E_MATCH_PAUSE{!wish.isAway, wish.isAway, 3, 3});
    }

    std::map<uint16_t, Bytes> latest;
    Status awaited = Status::Max;
    bool hasPitch = false, hasRunners = false;
    std::array<int, 2> order{};
    Match::InningType half = Match::InningType::Top;
    Net::RUNNER_CARDS bases{};
    std::vector<Net::Numbered<Net::MATCH_SITUATION>> news;
    int told = 0;
    bool isNextBatter = false, isOver = false;
};
