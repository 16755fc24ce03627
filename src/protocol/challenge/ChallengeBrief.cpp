#include "protocol/challenge/ChallengeBrief.h"

#include "account/UserInfo.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Awaited.h"
#include "protocol/packets/ChallengePackets.h"

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_RANKERBREAK(bool isAwaited) { return AskForLobby(R_MAINSCENE_RANKERBREAK(), isAwaited); }

static Result OnRead_A_MAINSCENE_RANKERBREAK(PacketRead& packet) {
    A_MAINSCENE_RANKERBREAK answer;
    auto result = Answer(packet, answer, WaitingFor(R_MAINSCENE_RANKERBREAK::id));
    if (!result.isOK()) return result;
    auto& weeks = ChallengeManager::Inst().weeks;
    weeks.mainRanker = {answer.seasonNo, answer.rankerType, answer.rankerValue, answer.rankerAccountName};
    weeks.markUsers = {answer.markUsers};
    return result;
}
}  // namespace Net::GProtocol

RECEIVE(A_MAINSCENE_RANKERBREAK) {
    auto result = Net::GProtocol::OnRead_A_MAINSCENE_RANKERBREAK(packet);
    if (!result.isOK()) return result;
    BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
    UserInfo::changed.Raise();  // today he may be the ranker
    return result;
}
