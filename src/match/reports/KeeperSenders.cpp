// Under which packets each kind of kept match is reported.
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/reports/InGameReports.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/season/SeasonMatch.h"

namespace Net::GProtocol {
namespace {
using Match::GameKeeper;

Result OnSend_N_SEASON_INGAME_PLAYTYPE_CHANGE(Match::PlayType type) {
    return Send(N_SEASON_INGAME_PLAYTYPE_CHANGE{ConvertPlayTypeToByte(type)});
}

// No report of a turn holds what a reliever needs for a hold, so that is told beside it when it has changed.
template <class TurnEnd, class HoldCondition>
Result OnSend_TurnAndHoldConditions() {
    const Result result = OnSend_N_INGAME_TURNEND<TurnEnd>();
    for (auto side : {FieldType::Away, FieldType::Home}) {
        const HoldCondition now{OnPack_INGAME_HOLDCONDITION(side)};
        int& told = Match::Instance::gameMgr->gameKeeper->toldHoldConditions[size_t(side)];
        if (now.holdCondition != told && Send(now).isOK()) told = now.holdCondition;
    }
    return result;
}

template <class TurnEnd, class PlayerChange, class InningChange>
GameKeeper::Senders TurnByTurn() {
    return {.onSendTurnEnd = OnSend_N_INGAME_TURNEND<TurnEnd>,
            .onSendGameEnd = OnSend_N_INGAME_TURNEND<TurnEnd>,
            .onSendInningChange = OnSend_R_INGAME_INNING_CHANGE<InningChange>,
            .onSendPlayerChange = OnSend_R_INGAME_PLAYER_CHANGE<PlayerChange>,
            .onRecvInningChange = OnRead_A_INGAME_INNING_CHANGE,
            .onRecvPlayerChange = OnRead_A_INGAME_PLAYER_CHANGE};
}

const bool areSendersKnown = [] {
    using enum GameKeeper::Kind;
    auto& season = GameKeeper::SendersOf(Season) =
        TurnByTurn<N_SEASON_INGAME_TURNEND, R_SEASON_INGAME_PLAYER_CHANGE, R_SEASON_INGAME_INNING_CHANGE>();
    season.onSendTurnEnd = OnSend_TurnAndHoldConditions<N_SEASON_INGAME_TURNEND, N_SEASON_INGAME_HOLDCONDITION>;
    season.onSendPlayType = OnSend_N_SEASON_INGAME_PLAYTYPE_CHANGE;

    const auto skipped = OnSend_N_INGAME_HIGHLIGHT_SKIPPED<N_SEASON_HIGHLIGHT_INGAME_SKIPPED>;
    GameKeeper::SendersOf(SeasonSimulation) = season;
    GameKeeper::SendersOf(SeasonSimulation).onSendInningChange = skipped;
    GameKeeper::SendersOf(SeasonSimulation).onTellPlayerChange =
        OnTell_INGAME_PLAYER_CHANGE<R_SEASON_INGAME_PLAYER_CHANGE>;
    GameKeeper::SendersOf(SeasonQuick).onSendGameEnd = skipped;

    // It plays by itself, so nobody waits between its innings.
    GameKeeper::SendersOf(VersusHighlight) = {
        .onSendTurnEnd =
            OnSend_TurnAndHoldConditions<N_VERSUS_HIGHLIGHT_INGAME_TURNEND, N_VERSUS_HIGHLIGHT_INGAME_HOLDCONDITION>,
        .onSendGameEnd = OnSend_N_INGAME_TURNEND<N_VERSUS_HIGHLIGHT_INGAME_TURNEND>,
        .onSendInningChange = OnSend_N_INGAME_HIGHLIGHT_SKIPPED<N_VERSUS_HIGHLIGHT_INGAME_SKIPPED>,
        .onSendPlayerChange = OnSend_R_INGAME_PLAYER_CHANGE<R_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE>,
        .onRecvPlayerChange = OnRead_A_INGAME_PLAYER_CHANGE};

    GameKeeper::SendersOf(Challenge) =
        TurnByTurn<N_RANKBREAKER_MATCH_TURNEND, R_RANKBREAKER_MATCH_PLAYER_CHANGE, R_RANKBREAKER_MATCH_INNING_CHANGE>();
    return true;
}();

// The match was left before its answer came. The next one must be able to ask again.
Result DropLateAnswer(PacketRead& packet) {
    NoFields unread;
    return Answer(packet, unread);
}
}  // namespace

RECEIVE(A_SEASON_INGAME_PLAYER_CHANGE) { return DropLateAnswer(packet); }
RECEIVE(A_SEASON_INGAME_INNING_CHANGE) { return DropLateAnswer(packet); }
RECEIVE(A_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE) { return DropLateAnswer(packet); }
}  // namespace Net::GProtocol
