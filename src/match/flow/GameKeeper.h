#pragma once
#include <array>
#include <functional>
#include <span>

#include "facts/match/FieldType.h"
#include "facts/match/PlayModuleType.h"
#include "facts/match/TeamKeepData.h"
#include "net/Result.h"

namespace Match {
class DataManager;
class GameManager;
struct ChangeData;
struct GameSituationInfo;

// Reports a match that the service keeps, turn by turn. Where a mode has given no sender, nothing is sent.
class GameKeeper {
public:
    struct Senders {
        std::function<Net::Result()> onSendTurnEnd, onSendGameEnd, onSendInningChange;
        std::function<Net::Result(FieldType, std::span<const ChangeData>)> onSendPlayerChange, onTellPlayerChange;
        std::function<Net::Result(PlayType)> onSendPlayType;
        std::function<Net::Result(PacketRead&)> onRecvInningChange, onRecvPlayerChange;
    };
    // The kinds of kept matches. Each mode fills in its own senders.
    NESTED_ENUM(Kind, Season, SeasonSimulation, SeasonQuick, VersusHighlight, Challenge, Max)
    static Senders& SendersOf(Kind kind);
    static void Link(Kind kind);
    static void Clear();

    static bool Keeps(const DataManager& match);  // the service, as far as it is reported

    static Net::Result OnSend_INGAME_TURNEND();
    static Net::Result OnSend_INGAME_GAMEEND();
    static Net::Result OnSend_INGAME_INNING_CHANGE();
    static Net::Result OnSend_INGAME_PLAYER_CHANGE(FieldType fieldType, std::span<const ChangeData> changeList);
    static Net::Result TellPlayerChange(FieldType fieldType, std::span<const ChangeData> made);  // nobody waits for it
    static Net::Result OnSend_INGAME_PLAYTYPE(PlayType type);
    static Net::Result OnRecv_INGAME_PLAYER_CHANGE(PacketRead& packet);
    static Net::Result OnRecv_INGAME_INNING_CHANGE(PacketRead& packet);
    static bool IsPauseInningChange() { return isPauseInningChange; }  // until the service has answered
    static void UnPauseInningChange() { isPauseInningChange = false; }

    // What the service hasn't heard yet
    explicit GameKeeper(const GameManager& gameMgr);
    void Reset();       // it has heard everything
    void ResetSimul();  // of a statistical game it hears no story
    TeamKeepData* GetTeam(int userID);
    const TeamKeepData& userTeamData() const;
    std::span<const GameSituationInfo> situations() const;
    TeamKeepData awayTeamData, homeTeamData;
    int situationIndex = 0;
    std::array<int, 2> toldHoldConditions{};  // by FieldType

private:
    const GameManager& gameMgr;
    static inline bool isPauseInningChange = false;
};
}  // namespace Match
