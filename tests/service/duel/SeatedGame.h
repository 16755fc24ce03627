#pragma once
#include <sys/socket.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <iostream>
#include <map>

#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/records/PlayerRecorder.h"
#include "net/NetworkManager.h"
#include "protocol/packets/LadderPlayPackets.h"
#include "runtime/base/Format.h"
#include "runtime/object/Guard.h"
#include "tests/match/Field.h"
#include "tests/service/Client.h"
#include "tests/service/duel/ScriptedHands.h"
#include "tools/matches/HeadlessGame.h"

// The game of one seat, with its whole field, in a process of its own: a process holds one match. It moves when it is
// told to, one fixed step at a time, and hears and says its packets through this.
class SeatedGame {
public:
    // How the last turn ended on its field, before the server corrects it.
    struct Turn {
        int number = 0, outs = 0, runs = 0;
        std::array<int32_t, 3> runners{};  // their cards
        bool isLast = false;               // nobody walks on to his base then

        bool operator==(const Turn&) const = default;
    };
    struct Said {
        Turn turn;
        Match::GameStateType state{};
        int otherRecords = 0;   // of players, in the server's result
        int refused = 0;        // packets that it couldn't read
        int misplaced = 0;      // pitches before which not everybody stood in his place
        bool isBroken = false;  // an error has ended the match for it
        std::vector<Client::Packet> packets;
    };

    SeatedGame(const Match::Exhibition& match, bool isHome, ScriptedHands::Manner manner) {
        int ends[2];
        if (socketpair(AF_UNIX, SOCK_SEQPACKET, 0, ends)) throw Error("no pair of sockets");
        WaitForOtherThreads();
        process = fork();
        line = ends[process ? 0 : 1];
        close(ends[process ? 1 : 0]);
        if (process) {
            const timeval patience{60, 0};
            setsockopt(line, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
            return;
        }
        CloseOtherSockets();
        int failed = 0;
        try {
            Live(match, isHome, manner);
        } catch (const std::exception& error) {
            std::cerr << (isHome ? "home" : "away") << ": " << error.what() << std::endl;
            failed = 1;
        }
        _exit(failed);
    }
    SeatedGame(const SeatedGame&) = delete;
    ~SeatedGame() {
        close(line);
        if (isHanging) kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
    }

    // One step. Both games of a match take it at the same time.
    void Begin(std::vector<Client::Packet> heard) { Send({.packets = std::move(heard)}); }
    Said End() {
        if (auto said = Receive()) return *said;
        isHanging = errno == EAGAIN;
        throw Error(isHanging ? "the game hangs" : "the game has crashed");
    }

private:
    // One that has just made a connection may still be ending, and the new process would inherit its locks for ever.
    static void WaitForOtherThreads() {
        using std::filesystem::directory_iterator;
        auto count = [] { return std::distance(directory_iterator("/proc/self/task"), directory_iterator()); };
        for (int tries = 0; tries < 1000 && count() > 1; ++tries) usleep(1000);
    }

    // Those of the players, and the service's: nobody would notice that one has hung up.
    void CloseOtherSockets() const {
        struct stat kind;
        for (int each = 0, end = int(sysconf(_SC_OPEN_MAX)); each < end; ++each)
            if (each != line && !fstat(each, &kind) && S_ISSOCK(kind.st_mode)) close(each);
    }

    // --- The line between the two processes: a message is one record ---

    void Send(const Said& said) const {
        Bytes bytes;
        auto put = [&](const void* from, size_t size) {
            auto at = static_cast<const uint8_t*>(from);
            bytes.insert(bytes.end(), at, at + size);
        };
        put(&said.turn, sizeof said.turn), put(&said.state, sizeof said.state);
        put(&said.otherRecords, sizeof said.otherRecords);
        put(&said.refused, sizeof said.refused), put(&said.misplaced, sizeof said.misplaced);
        put(&said.isBroken, sizeof said.isBroken);
        for (auto& packet : said.packets) {
            const uint32_t size = uint32_t(packet.body.size());
            put(&packet.id, sizeof packet.id), put(&size, sizeof size), put(packet.body.data(), size);
        }
        if (send(line, bytes.data(), bytes.size(), MSG_NOSIGNAL) < 0) throw Error("the game's process is gone");
    }
    std::optional<Said> Receive() const {
        static Bytes bytes(1 << 18);
        const ssize_t got = recv(line, bytes.data(), bytes.size(), 0);
        if (got <= 0) return {};
        size_t at = 0;
        auto get = [&](void* to, size_t size) {
            std::copy_n(bytes.data() + at, size, static_cast<uint8_t*>(to));
            at += size;
        };
        Said said;
        get(&said.turn, sizeof said.turn), get(&said.state, sizeof said.state);
        get(&said.otherRecords, sizeof said.otherRecords);
        get(&said.refused, sizeof said.refused), get(&said.misplaced, sizeof said.misplaced);
        get(&said.isBroken, sizeof said.isBroken);
        while (at < size_t(got)) {
            Client::Packet& packet = said.packets.emplace_back();
            uint32_t size = 0;
            get(&packet.id, sizeof packet.id), get(&size, sizeof size);
            packet.body.resize(size);
            get(packet.body.data(), size);
        }
        return said;
    }

    // --- In its own process ---

    void Live(const Match::Exhibition& match, bool isHome, ScriptedHands::Manner manner) const {
        Match::PlayedGame game(match);
        Match::Instance::gameMgr->awayTeam->teamInfo->myTeam = !isHome;
        ScriptedHands hands(match.seed, manner);
        Said said;
        while (auto heard = Receive()) {
            // As in the game itself, what can't be read is left, and an error in the match ends it.
            for (auto& packet : heard->packets)
                said.refused +=
                    !Guarded(Net::PacketName(SERVER_TYPE::ASERVER, packet.id), "OnPacket", [&] { Hear(packet, said); });
            Guarded("the player", "Move", [&] { hands.Move(); });
            said.isBroken |= !Guarded("the match", "FixedUpdate", Match::Instance::FixedUpdate);
            const auto before = std::exchange(said.state, Match::Instance::gameMgr->GetGameState());
            if (said.state != before && said.state == Match::GameStateType::TurnEnd)
                said.turn = ReadField(said.turn.number + 1);
            if (said.state != before && said.state == Match::GameStateType::ThrowStart) CheckPlaces(said, isHome);
            said.packets = TakeSaid();
            Send(said);
        }
    }

    static void CheckPlaces(Said& said, bool isHome) {
        const std::string fault = FaultOfField();
        if (fault.empty()) return;
        ++said.misplaced;
        std::cout << Format("before turn {0} {1} sees this: {2}\n", said.turn.number + 1, isHome ? "home" : "away",
                            fault)
                  << std::flush;
    }

    static void Hear(const Client::Packet& packet, Said& said) {
        PacketRead body(packet.body, packet.id, +SERVER_TYPE::ASERVER);
        if (packet.id == Net::E_MATCH_GAME_RESULT::id)
            said.otherRecords = CountOtherRecords(ReadFields<Net::E_MATCH_GAME_RESULT>(body));
        else
            Match::Instance::matchProtocol->OnRecvMessageAx(packet.id, body);
    }

    static std::vector<Client::Packet> TakeSaid() {
        std::vector<Client::Packet> packets;
        auto& net = NetworkManager::Inst();
        for (auto& packet : net.SendQueue()) packets.push_back({packet.packetType, packet._buff});
        net.ResetSendQ();
        return packets;
    }

    // As a turn ends, everybody still has the role in which he began it.
    static Turn ReadField(int number) {
        const auto& info = Match::Instance::gameInfo();
        Turn turn{number, info.outCount(), Match::AIFunc::GetRunnerCount(Engine::RunnerCountType::score)};
        turn.isLast = info.IsGameEnd();
        for (int from = info.IsNextBatter() ? 0 : 1; from < 4 && turn.outs < 3; ++from) {
            const auto* runner = Engine::Instance::GetRunner(Match::offenseRoles[from]);
            const auto* player = Match::Instance::GetPlayer(Match::offenseRoles[from]);
            if (!runner || !player || runner->isOut || runner->isScore) continue;
            turn.runners.at(size_t(std::clamp(+runner->targetBase, 1, 3) - 1)) = player->cardTID();
        }
        return turn;
    }

    static int CountOtherRecords(const Net::E_MATCH_GAME_RESULT& result) {
        int others = 0;
        const auto& match = *Match::Instance::gameMgr;
        for (const Match::Team* team : {match.awayTeam.get(), match.homeTeam.get()}) {
            const auto side = size_t(team->fieldType());
            std::map<std::pair<int, int>, int> batting, pitching;
            for (auto& [card, type, value] : result.records.batters[side]) batting[{card, type}] = value;
            for (auto& [card, type, value] : result.records.pitchers[side]) pitching[{card, type}] = value;
            auto compare = [&](const Match::Player& player, const std::string& what, int ofServer, int own) {
                if (ofServer == own) return;
                ++others;
                std::cout << player.name() + Format(": {0} {1} on the server, {2} in the game\n", what, ofServer, own)
                          << std::flush;
            };
            for (auto& player : team->players) {
                if (!player->recorder) continue;
                const int card = player->cardTID();
                for (int type = 0; type < +BatterRecordType::RecordMax; ++type)
                    compare(*player, NameOf(BatterRecordType(type)), batting[{card, type}],
                            player->recorder->GetRecord(BatterRecordType(type)));
                for (int type = 0; type < +PitcherRecordType::RecordMax; ++type)
                    compare(*player, NameOf(PitcherRecordType(type)), pitching[{card, type}],
                            player->recorder->GetRecord(PitcherRecordType(type)));
            }
        }
        return others;
    }

    pid_t process = 0;
    int line = -1;
    bool isHanging = false;
};
