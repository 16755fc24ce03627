#include "match/scene/GamePlaySceneProtocol.h"

#include "facts/match/FlowTables.h"
#include "foundation/tables/StringTBL.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/scene/GamePlayScene.h"
#include "net/NetworkManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "runtime/object/Bind.h"
#include "texts/AppStringTBL.h"
#include "ui/app/AppCrash.h"
#include "ui/app/FPSDisplay.h"
#include "ui/boxes/SystemMessageBoxUI.h"
#include "ui/notification/NoticeUI.h"

namespace {
// The substitution is made once the service has it. When it is refused, the match goes on without it.
void OnRecv_A_INGAME_PLAYER_CHANGE(PacketRead& packet) {
    const Net::Result result = Match::GameKeeper::OnRecv_INGAME_PLAYER_CHANGE(packet);
    DataGlobalProtocol::OrShowFailure(result);
    Match::Instance::gameInfo().isMyPause = Match::Instance::gameInfo().isOtherPause = false;
    if (!result.isOK()) return Match::Instance::gameInterface().OnChangePlayerCancel();
    Match::Instance::gameInterface().OnPause(false);
    Match::Instance::gameMgr->SetGameState(Match::GameStateType::ChangePlayer, true);
}
}  // namespace

void GamePlaySceneProtocol::Initialize(GamePlayScene* scene) {
    auto& net = NetworkManager::Inst();
    net.RegistRecvCallback(SERVER_TYPE::GSERVER,
                           Bind(scene, [this](uint16_t id, PacketRead& packet) { OnRecvMessage(id, packet); }));
    net.RegistRecvCallback(SERVER_TYPE::ASERVER,
                           Bind(scene, [this](uint16_t id, PacketRead& packet) { OnRecvMessageAx(id, packet); }));
}

void GamePlaySceneProtocol::Destroy() {
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::GSERVER, GlobalProtocol::OnRecvMessage);
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::ASERVER, GlobalProtocol::OnRecvMessage);
}

void GamePlaySceneProtocol::OnRecvMessage(uint16_t id, PacketRead& packet) {
    using namespace Net;
    switch (id) {
        case A_SEASON_INGAME_PLAYER_CHANGE::id:
            if (!Match::Instance::isValid() ||  // the game is over, or it was made before
                Match::Instance::gameMgr->GetGameState() != Match::GameStateType::Pause)
                return GlobalProtocol::OnRecvMessage(id, packet);
            [[fallthrough]];
        case A_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE::id:
        case A_RANKBREAKER_MATCH_PLAYER_CHANGE::id: return OnRecv_A_INGAME_PLAYER_CHANGE(packet);
        case A_SEASON_INGAME_INNING_CHANGE::id:
        case A_RANKBREAKER_MATCH_INNING_CHANGE::id:
            DataGlobalProtocol::OrShowFailure(Match::GameKeeper::OnRecv_INGAME_INNING_CHANGE(packet));
            return;
        default: return GlobalProtocol::OnRecvMessage(id, packet);
    }
}

void GamePlaySceneProtocol::OnRecvMessageAx(uint16_t id, PacketRead& packet) {
    if (id != Net::E_MATCH_LATENCY::id) {
        // The server may answer before the loading page has gone.
        const bool hasModule =
            Match::Instance::isValid() && Match::Instance::gameMgr->curModuleType() != Match::PlayModuleType::Max;
        if (!hasModule || !Match::Instance::matchProtocol->OnRecvMessageAx(id, packet))
            GlobalProtocol::OnRecvMessage(id, packet);
        return;
    }
    const auto probe = ReadFields<Net::E_MATCH_LATENCY>(packet);
    FPSDisplay::latencyGap = probe.latency;
    Net::Send(Net::N_MATCH_LATENCY{probe.stamp});
    if (Match::Instance::gameMgr->GetGameState() != Match::GameStateType::None) OnLatency(probe.latency);
}

void GamePlaySceneProtocol::OnLatency(uint32_t latency) {
    using enum IngameCommonData;
    auto isLasting = [&](int& inARow, IngameCommonData limit) {
        inARow = int64_t(latency) > IngameCommonTBL::GetData(limit) ? inARow + 1 : 0;
        return inARow >= IngameCommonTBL::GetData(NetworkLaytency_CheckTime);
    };
    const bool isSlow = isLasting(PingInsecurityWarningCount, NetworkLaytencyTime_WarningPing);
    if (isLasting(pingInsecurityLimitCount, NetworkLaytencyTime_ForceMovePing)) {
        NetworkManager::Inst().Disconnect(SERVER_TYPE::ASERVER);
        SystemMessageBoxUI::Open(Texts::tooSlowToPlayOn, AppCrash::RestartGame);
    } else if (isSlow) {
        NoticeUI::Open(StringTBL::GetString(Texts::connectionIsSlow));
    }
}

Net::Result GamePlaySceneProtocol::OnSend_N_ACCOUNT_INGAME_QUIT() { return Net::Send(Net::N_ACCOUNT_INGAME_QUIT{}); }
